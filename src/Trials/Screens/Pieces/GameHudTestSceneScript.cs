using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Hides the whole HUD, and waits for a click.</summary>
internal sealed class GameHudTestSceneScript : Component
{
    protected override void OnStart()
    {
        var gameHudScript = UniqueGameObjects.GetGameHud()!;
        gameHudScript.Hide(animate: true);
        TrialKeys.Of(this).Released(Key.Mouse1, "the HUD comes back", gameHudScript.Show);
    }
}
