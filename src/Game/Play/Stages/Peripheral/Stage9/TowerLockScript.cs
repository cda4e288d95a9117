using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// When raiders come near these crystals, the player's towers there don't work, so squads have to come. It ends with the raiders, or after half a
/// minute.
/// </summary>
[Requires(typeof(CheckpointScript))]
public sealed class TowerLockScript : Component
{
    [NameOf("text")] private const string Title = "STAGE_9_LOCKED_TITLE", Text = "STAGE_9_LOCKED";

    private const string Identifier = "TowerLock";
    private const float Seconds = 6, Renewed = 0.5f;

    /// <summary>The number by which waves count the raiders.</summary>
    public int group;

    /// <summary>Farther than the towers can see.</summary>
    public float range = 400;

    /// <summary>Shown on the towers.</summary>
    public Template? effectTemplate;

    /// <summary>The longest time in seconds, for players who send nobody.</summary>
    public float lasts = 30;

    private readonly Accumulator lookAgain = new() { total = Renewed };
    private readonly List<TargetableBehaviour> raiders = [];
    private readonly Action<BaseStunModifier> configurator;
    private CheckpointScript crystals = null!;
    private World? world;
    private Notification last;
    private float raided;

    public TowerLockScript() => configurator = stun => stun.Configure(effectTemplate, Renewed);

    public bool IsLocked { get; private set; }

    protected override void OnCreate()
    {
        crystals = Get<CheckpointScript>()!;
        world = UniqueGameObjects.GetWorld();
    }

    protected override void OnPhysicsStep()
    {
        if (!lookAgain.IsDue(Time.Delta)) return;
        raided = IsRaided() ? raided + Renewed : 0;
        var wasLocked = IsLocked;
        IsLocked = raided > 0 && raided <= lasts && crystals.currentPlayer == Players.PLAYER_0 && Lock();
        if (IsLocked && !wasLocked) BattleNotices.Tell(NotificationType.None, Title, Text, Seconds, ref last, place: Object, isUrgent: true);
    }

    private bool IsRaided()
    {
        raiders.Clear();
        if (world != null) world.CollectGroupUnits(group, raiders);
        foreach (var raider in raiders)
            if (raider.IsAlive() && Vector2.Distance(raider.GetPosition(), Transform.Position.ToVector2()) < range) return true;
        return false;
    }

    /// <summary>False if there are no towers.</summary>
    private bool Lock()
    {
        if (crystals.GetStructure() is not { Exists: true } refinery) return false;
        var any = false;
        foreach (var site in refinery.Get<CheckpointStructureScript>()!.GetTowerHolders())
        {
            if (site.Tower is not { Exists: true } tower) continue;
            ModifierUtils.AddModifier(tower.Object, Identifier, configurator);
            any = true;
        }
        return any;
    }
}
