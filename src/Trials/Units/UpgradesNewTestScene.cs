using Quellmarch.Engine.Interface;
using Quellmarch.Menus;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>A window that is shown and hidden.</summary>
internal sealed class UpgradesNewTestScene : Component
{
    public SceneObject window = null!;

    protected override void OnStart()
    {
        var (keys, transition, group) = (TrialKeys.Of(this), window.Get<WindowTransition>()!, window.Get<CanvasGroup>()!);
        keys.Released(Key.Alpha1, "the window opens", () =>
        {
            group.BlocksPointer = true;
            transition.Open();
        });
        keys.Released(Key.Alpha2, "it closes", Close);
        Work.Call(this, 0.5f, Close); // it would cover these words

        void Close()
        {
            group.BlocksPointer = false; // what can't be seen has no tooltips
            transition.Close();
            SceneObject.FindFirst<UpgradeTooltipScript>()?.Hide();
        }
    }
}
