using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;

namespace Quellmarch.Scripting;

/// <summary>Takes a battle out of the player's hands, and gives it back. What a scene lacks is passed over.</summary>
public static class CinematicHelperMethods
{
    public static void BlockInput()
    {
        if (UniqueGameObjects.GetInputBlocker() is var blocker && blocker != null) blocker.Block();
    }

    public static void UnblockInput()
    {
        if (UniqueGameObjects.GetInputBlocker() is var blocker && blocker != null) blocker.Unblock();
    }

    /// <summary>Over so many seconds; at once for 0.</summary>
    public static void HideHud(float animationTime)
    {
        var hud = UniqueGameObjects.GetGameHud();
        if (hud == null) return;
        if (animationTime > 0) hud.Hide(animationTime);
        else hud.Hide(animate: false);
    }

    public static void ShowHud()
    {
        if (UniqueGameObjects.GetGameHud() is var hud && hud != null) hud.Show();
    }

    public static void UnselectAllObjects()
    {
        if (UniqueGameObjects.GetGameBackgroundTouch() is var selection && selection != null) selection.UnselectObject();
    }

    /// <summary>Those who are there: who comes later can be hurt.</summary>
    public static void MakePlayerInvulnerable(string playerName) => SetPlayerInvulnerable(playerName, true);

    public static void MakePlayerVulnerable(string playerName) => SetPlayerInvulnerable(playerName, false);

    public static void SetPlayerInvulnerable(string playerName, bool invulnerable)
    {
        var world = UniqueGameObjects.GetWorld();
        if (world == null) return;
        foreach (var unit in world.GetPlayerUnits(playerName))
            if (unit.health != null) unit.health.SetInvulnerable(invulnerable);
    }

    public static void MakeAllCheckpointsUncapturable()
    {
        var checkpoints = new List<ControlPoint>();
        SceneObject.FindAll(checkpoints);
        foreach (var checkpoint in checkpoints) Utils.SetComponentEnabled<CapturableScript>(checkpoint, false);
    }
}
