using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>The enemies that a fight is about: a boss with a panel, and whatever the flag of a goal marks.</summary>
internal static class DecisiveTargets
{
    private static readonly List<ObjectiveIndicatorScript> flags = [];
    private static readonly List<TargetableBehaviour> units = [];

    /// <summary>True while a boss is fighting. Advice that isn't about him has to wait.</summary>
    public static bool IsBossFight
    {
        get
        {
            foreach (var view in BossFightView.All)
                if (view.IsFighting) return true;
            return false;
        }
    }

    /// <summary>Appends the part of the screen that each of them takes, with its health bar.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        if (UniqueGameObjects.GetWorld() is not { } world || UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        flags.Clear();
        SceneObject.FindAll(flags);
        if (BossFightView.All.Length + flags.Count == 0) return;
        units.Clear();
        world.CollectAllUnits(units);
        foreach (var unit in units)
            if (IsDecisive(unit)) into.Add(UnitsBehindPanels.GetScreenArea(unit, camera));
    }

    /// <summary>Appends the part of the screen that each fighting boss takes, except for the one with this transform.</summary>
    public static void CollectBossAreas(List<Rect> into, Transform? except)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        foreach (var view in BossFightView.All)
            if (view.IsFighting && view.Boss!.Transform != except && view.Boss.Targetable is { Exists: true } body)
                into.Add(UnitsBehindPanels.GetScreenArea(body, camera));
    }

    private static bool IsDecisive(TargetableBehaviour unit)
    {
        foreach (var view in BossFightView.All)
            if (view.Boss is { Exists: true } boss && boss == unit.health) return true;
        if (unit.playerName == Players.PLAYER_0) return false; // the goal may be to defend it
        foreach (var flag in flags)
            if (flag.IsShowing && flag.Marks(unit)) return true;
        return false;
    }
}
