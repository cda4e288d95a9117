using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Command;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>
/// A post, and the beam from it to the next one. Twice a second, the beam affects every unit standing on it: machines of its own side get
/// faster, and all others are slowed and burned. Several barriers can share a post. It stays up and keeps burning as long as one of them
/// needs it.
/// </summary>
public partial class PeripheralBarrierNodeScript : Component, IConfigurationReceiver
{
    /// <summary>The post where the beam ends. Without one, this post has no beam.</summary>
    public PeripheralBarrierNodeScript? connectedNode;

    /// <summary>The owner of the machines that the beam helps.</summary>
    [NameOf("player")] public string team = Players.PLAYER_1;

    /// <summary>Half the width of the beam's area.</summary>
    public float attackDistance = 20;

    /// <summary>Finds units that may be on the beam. The settings say how it searches.</summary>
    public CustomAttack attack = new();

    [NameOf("sound")] public string laserHitSoundName = "";

    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_AREADAMAGE_TARGETS_TIME };
    private PeripheralBarrierNodeModelScript model = null!;
    private SceneObject attackCenter = null!;
    private IAudiable laserHitSound = null!;
    private HotkeyViewElementScript? tooltip; // warns of the beams
    private int turnOnCount, firingCount;

    public bool IsTurnedOn => turnOnCount > 0;

    public bool IsAttackOn => firingCount > 0;

    /// <summary>Sets a barrier's initial state. A barrier that begins lowered doesn't lower a post that a different barrier keeps up.</summary>
    public void Configure(bool turnedOn, bool attacking)
    {
        if (turnedOn) IncrementTurnCount();
        if (attacking) IncrementAttackCount();
        model.Configure(IsTurnedOn, IsAttackOn);
    }

    // These count a barrier without moving the post.
    public void IncrementTurnCount() => turnOnCount++;

    public void DecrementTurnCount() => turnOnCount = Math.Max(0, turnOnCount - 1);

    public void IncrementAttackCount() => firingCount++;

    public void DecrementAttackCount() => firingCount = Math.Max(0, firingCount - 1);

    public void TurnOn()
    {
        IncrementTurnCount();
        model.TurnOn();
    }

    public void TurnOff()
    {
        DecrementTurnCount();
        if (!IsTurnedOn) model.TurnOff();
    }

    public void TurnAttackOn()
    {
        if (!IsAttackOn) findTargetsCooldown.Fill(); // it hits immediately
        IncrementAttackCount();
        model.TurnAttackOn();
    }

    public void TurnAttackOff()
    {
        DecrementAttackCount();
        if (!IsAttackOn) model.TurnAttackOff();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ConfigurationUtils.ConfigureDamage(configuration, null, attack.searcherParameters);
        ConfigureEffects(configuration);
    }

    /// <summary>Applied to machines of its own side.</summary>
    protected virtual void ApplyGoodEffect(TargetableBehaviour target) => Hasten(target);

    protected virtual void ApplyBadEffect(TargetableBehaviour target) => SlowAndBurn(target);

    protected override void OnCreate()
    {
        tooltip = Get<HotkeyViewElementScript>();
        model = GetInChildren<PeripheralBarrierNodeModelScript>(includeInactive: true)!;
        if (connectedNode != null) model.SetConnectedNode(connectedNode);
        attackCenter = new SceneObject("AttackCenter", Object);
        attack.Init(new ClosestTargetSearcher(), attackCenter.Transform);
        attack.searcherParameters.SetTargetPlayerFlags(PlayerFlags.All);
        attack.searcherParameters.transform = attackCenter.Transform;
        laserHitSound = new AudioHandlerSoundGroup(laserHitSoundName);
        CreateEffects();
    }

    protected override void OnStart() => UpdateAttack();

    protected override void OnPhysicsStep()
    {
        if (tooltip != null) tooltip.Enabled = IsTurnedOn && IsAttackOn;
        if (!IsTurnedOn || !IsAttackOn || connectedNode == null) return;
        if (attack.Update(Time.Delta)) UpdateAttack(); // posts can move
        if (findTargetsCooldown.IsDue(Time.Delta)) Strike();
    }

    /// <summary>The range covers the whole beam.</summary>
    private void UpdateAttack()
    {
        if (connectedNode == null) return;
        var (from, to) = (Transform.Position.ToVector2(), connectedNode.Transform.Position.ToVector2());
        attackCenter.Transform.Place(((from + to) / 2).ToVector3());
        (attack.range.minRange, attack.range.maxRange) = (0, Vector2.Distance(from, to));
    }

    private void Strike()
    {
        var targets = attack.Targets;
        for (var i = 0; i < targets.Count; i++)
        {
            var target = targets[i];
            if (!target.IsAlive() || !IsOnBeam(target.GetPosition())) continue;
            if (target.playerName != team) ApplyBadEffect(target);
            else if (target.CachedUnitScript is PeripheralUnitScript) ApplyGoodEffect(target);
            else continue; // soldiers notice nothing of their own beams
            laserHitSound.Play(Transform);
        }
    }

    private bool IsOnBeam(Vector2 place)
    {
        var (from, to) = (Transform.Position.ToVector2(), connectedNode!.Transform.Position.ToVector2());
        var length = Vector2.Distance(from, to);
        if (length <= 0) return false;
        var way = (to - from) / length;
        var along = Vector2.Dot(place - from, way);
        return along >= 0 && along <= length && Vector2.DistanceSquared(place, from + way * along) <= attackDistance * attackDistance;
    }
}
