using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;

namespace Quellmarch.Toolbox;

/// <summary>For the button of a list of goals: like the HUD's own button, it pauses the battle and opens the options, where the goals are too.</summary>
[Requires(typeof(Button))]
public sealed class NewObjectivesScreenButtonBehaviour : Component
{
    public static void OnButtonPressed() => GameSceneScript.GetInstance().ShowGameOptions();

    protected override void OnCreate() => Get<Button>()!.Clicked.Add(OnButtonPressed);
}
