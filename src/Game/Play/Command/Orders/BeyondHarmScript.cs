using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Command;

/// <summary>
/// An enemy that nothing can hurt while this is switched on. An order against it isn't carried out, and the player is told why. Otherwise
/// squads would walk there and only stand around.
/// </summary>
public sealed class BeyondHarmScript : Component
{
    private static readonly List<BeyondHarmScript> all = [];

    [NameOf("text")] public string reason = "";

    /// <summary>Otherwise squads still go where the player has clicked.</summary>
    public bool stopsSquads = true;

    /// <summary>A power that is cast on it would be wasted, so it is refused as well.</summary>
    public bool stopsPowers;

    private readonly PoolableGameObjectReferenceList shownReasons = new();
    private TargetableBehaviour? targetable; // null for a boss whose parts are switched off meanwhile

    /// <summary>Any part of him, if he is a boss with several, who can be hit again later.</summary>
    public TargetableBehaviour? Boss => GetInParents<MultipleTargetsProvider>()?.GetMultipleTargets()[0];

    /// <summary>The one at this point of the world, if the player sees it.</summary>
    public static BeyondHarmScript? FindAt(Vector2 point) => all.Find(enemy => enemy.IsAt(point));

    /// <summary>The text disappears as soon as the enemy can be hurt.</summary>
    public void TellWhy(ArmyPlayerController player, Vector2 point)
    {
        shownReasons.RemoveUnreferenced();
        if (player.ShowErrorFeedback(point, reason) is { } text) shownReasons.Add(text);
    }

    protected override void OnCreate() => targetable = Get<TargetableBehaviour>();

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable()
    {
        all.Remove(this);
        for (var i = 0; i < shownReasons.Count; i++)
            if (shownReasons.Get(i) is { Exists: true } text) PoolManager.ReturnToPoolOrDestroy(text);
        shownReasons.Clear();
    }

    private bool IsAt(Vector2 point) => (targetable == null || targetable.IsSeen) && EnemiesUnderPointer.IsTouched(Object, point);
}
