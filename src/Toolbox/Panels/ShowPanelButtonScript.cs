using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Toolbox;

/// <summary>A button that opens a panel.</summary>
[Requires(typeof(Button))]
public sealed class ShowPanelButtonScript : Component
{
    public SceneObject panel = null!;

    public void OnButtonClick() => panel.SetActive(true);

    protected override void OnCreate() => Get<Button>()!.Clicked.Add(OnButtonClick);
}
