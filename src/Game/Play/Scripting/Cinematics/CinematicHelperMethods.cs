using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Takes a battle out of the player's hands and gives it back. Anything that the scene doesn't have is skipped.</summary>
public static class CinematicHelperMethods
{
    public static void BlockInput()
    {
        UniqueGameObjects.GetInputBlocker()?.Block();
    }

    public static void UnblockInput()
    {
        UniqueGameObjects.GetInputBlocker()?.Unblock();
    }

    public static void BlockCameraControl()
    {
        UniqueGameObjects.GetScrollManager()?.BlockCamera();
    }

    public static void UnblockCameraControl()
    {
        UniqueGameObjects.GetScrollManager()?.UnblockCamera();
    }

    /// <summary>The HUD fades out over this many seconds; with 0 it disappears immediately.</summary>
    public static void HideHud(float animationTime)
    {
        var hud = UniqueGameObjects.GetGameHud();
        if (hud == null) return;
        if (animationTime > 0) hud.Hide(animationTime);
        else hud.Hide(animate: false);
    }

    public static void ShowHud()
    {
        UniqueGameObjects.GetGameHud()?.Show();
    }

    /// <summary>The powers stay hidden when the rest of the HUD is shown again.</summary>
    public static void HidePowersHud()
    {
        var powers = GameObjectExtensions.Find<HudAnimationScript>(UniqueGameObjects.POWERS_VIEW_ID);
        if (powers == null) return;
        powers.Hide(0);
        powers.AnimationEnabled = false;
    }

    /// <summary>Removes the button that drops a gun from the player's powers.</summary>
    public static void ClosePowerTowerHud() => SetDropgunEnabled(false);

    public static void OpenPowerTowerHud() => SetDropgunEnabled(true);

    public static void HideHeroHud()
    {
        UniqueGameObjects.GetMainHeroPortrait()?.DisableHeroHud();
    }

    public static void ShowHeroHud()
    {
        var portrait = UniqueGameObjects.GetMainHeroPortrait();
        if (portrait == null) return;
        portrait.EnableHeroHud();
        portrait.ShowHud();
    }

    public static void UnselectAllObjects()
    {
        UniqueGameObjects.GetGameBackgroundTouch()?.UnselectObject();
    }

    /// <summary>Lets go of the squads that the player holds.</summary>
    public static void CancelDrags()
    {
        var control = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>();
        if (control == null) return;
        control.ClearSelection();
        control.ClearMultipleSelection();
    }

    public static void UnitStopMoving(SceneObject unit)
    {
        unit.Get<NavMovementBehaviour>()?.Stop();
    }

    /// <summary>Only protects the units that are there now. Units that arrive later can be hurt.</summary>
    public static void MakePlayerInvulnerable(string playerName) => SetPlayerInvulnerable(playerName, true);

    /// <summary>Whatever can never be hurt stays that way, such as the platforms of bases.</summary>
    public static void MakePlayerVulnerable(string playerName) => SetPlayerInvulnerable(playerName, false);

    public static void SetPlayerInvulnerable(string playerName, bool invulnerable)
    {
        foreach (var unit in GetUnits(playerName))
            if (unit.health != null) unit.health.SetInvulnerable(invulnerable || unit.health.IsIndestructible);
    }

    public static void RemovePlayerModifiers(string playerName)
    {
        foreach (var unit in GetUnits(playerName))
            if (unit.modifiers != null) unit.modifiers.RemoveAllModifiers();
    }

    public static void StopPlayerMovingSquads() => StopPlayerMovingSquads(Players.PLAYER_0);

    /// <summary>Until cinematic mode ends, the units don't step aside for others either.</summary>
    public static void StopPlayerMovingSquads(string playerName)
    {
        var standing = new List<RelocateOverlappingScript>();
        foreach (var squad in GetSquads(playerName))
        {
            squad.EndOrder();
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null && slot.unit.Get<RelocateOverlappingScript>() is { } script && script.Enabled) standing.Add(script);
        }
        foreach (var script in standing) script.Enabled = false;
        if (standing.Count > 0) Work.Start(UniqueGameObjects.GetWorld()!, LetMoveAfterCinematic(standing));
    }

    /// <summary>
    /// Clears the player's soldiers from a place. Squads with a member closer than the distance walk that far away, and the others stop.
    /// Fallen members are back immediately.
    /// </summary>
    public static void MovePlayerUnitsAwayFromPoint(Vector2 point, float distance)
    {
        foreach (var squad in GetSquads(Players.PLAYER_0))
        {
            var near = FindNear(squad, point, distance);
            ForceRespawnUnits(squad.Object);
            if (near is not { } place)
            {
                squad.EndOrder();
                continue;
            }
            // A squad exactly on the point can go in any direction.
            var way = place == point ? Vector2.UnitX : Vector2.Normalize(place - point);
            squad.ChangeSquadPosition(FindWayOut(place, way * distance), showFeedback: false);
        }
    }

    /// <summary>Brings back the missing members of a squad immediately, without a beam.</summary>
    public static void ForceRespawnUnits(SceneObject squad)
    {
        var respawn = squad.Get<SquadRespawnActionScript>();
        if (respawn != null) respawn.ForceRespawn(animate: false);
    }

    public static void MakeAllCheckpointsUncapturable()
    {
        var checkpoints = new List<ControlPoint>();
        SceneObject.FindAll(checkpoints);
        foreach (var checkpoint in checkpoints) Utils.SetComponentEnabled<CapturableScript>(checkpoint, false);
    }

    public static void SetCinematicMode(bool on)
    {
        TriggerLogic.Current?.InCinematicMode = on;
    }

    private static void SetDropgunEnabled(bool enabled)
    {
        UniqueGameObjects.GetPowersUI()?.SetDropgunEnabled(enabled);
    }

    /// <summary>If there is no ground ahead, the squad turns aside, trying left and right in turn.</summary>
    private static Vector2 FindWayOut(Vector2 place, Vector2 way)
    {
        if (UniqueGameObjects.GetMainPlayer() is not { } player) return place + way;
        foreach (var turns in (ReadOnlySpan<int>)[0, 1, -1, 2, -2, 3, -3]) // of 30 degrees
        {
            var aside = place + Vector2.TransformNormal(way, Matrix3x2.CreateRotation(turns * (MathF.PI / 6)));
            if (player.IsWalkableTerrain(aside)) return aside;
        }
        return place + way;
    }

    // Returns copies, because the caller's changes to the units can change the world's own lists.
    private static List<TargetableBehaviour> GetUnits(string playerName) =>
        UniqueGameObjects.GetWorld() is { } world && playerName.Length > 0 ? [.. world.GetPlayerUnits(playerName)] : [];

    private static List<SquadBehaviour> GetSquads(string playerName) => UniqueGameObjects.GetWorld() is { } world
        ? world.GetSquads().FindAll(squad => squad.targetable != null && squad.targetable.playerName == playerName) : [];

    private static Vector2? FindNear(SquadBehaviour squad, Vector2 point, float distance)
    {
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null && slot.unit.Transform.Position.ToVector2() is var place && Utils.IsInRange(place, point, distance)) return place;
        return null;
    }

    // Cinematic mode can still begin later in the same frame.
    private static IEnumerator<Wait> LetMoveAfterCinematic(List<RelocateOverlappingScript> standing)
    {
        do yield return Wait.Frame;
        while (TriggerLogic.Current is { } director && director.InCinematicMode);
        foreach (var script in standing)
            if (script != null) script.Enabled = true;
    }
}
