using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Units;

/// <summary>Runs away from attackers.</summary>
[Setting("flee.damageTime?", Into = "lastDamageTime")]
[Setting("flee.cooldown?", Into = "cooldown")]
[Setting("flee.damageToMove?", Into = "damageToActivate")]
public partial class FleeBehaviour : SpecialOnDamageReceivedBehaviour
{
    [NameOf("sound")] public string soundName = "";

    [Setting("flee.minRange?", Into = "minRange"), Setting("flee.maxRange?", Into = "maxRange")] protected readonly Range movementRange = new(20, 30);
    [Setting("flee.speedFactor?")] protected float speedFactor = 1;

    private readonly Action<SpeedModifier> modifierConfigurator;
    private float speedDuration = 1;
    private IAudiable sound = new NullAudiable();

    public FleeBehaviour() => modifierConfigurator = modifier => modifier.Configure(null, speedFactor, speedDuration);

    public override void OnPooled()
    {
        base.OnPooled();
        speedFactor = 1;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        var modifiers = Get<ModifiersBehaviour>();
        if (modifiers != null) modifiers.RemoveModifier(ModifierIdentifiers.GenericFleeBehaviour);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sound = new AudioHandlerSoundGroup(soundName);
    }

    protected override void OnStartRunning()
    {
        sound.Play(Transform);
        var here = Transform.Position.ToVector2();
        var refuge = FindRefuge(here + GetWay());
        NavMovement!.SetDestination(refuge);
        var speed = NavMovement.movement!.GetSpeed() * speedFactor;
        // Longer than needed, because the speed bonus is removed at the end of the flight.
        speedDuration = speed > 0 ? Vector2.Distance(here, refuge) / speed : 1;
        ModifierUtils.AddModifier(Object, ModifierIdentifiers.GenericFleeBehaviour, modifierConfigurator);
    }

    protected override void RunLogic()
    {
        if (!NavMovement!.Move()) StopRunning();
    }

    /// <summary>Subclasses can replace the place to which the unit flees.</summary>
    protected virtual Vector2 FindRefuge(Vector2 place) => place;

    private Vector2 GetWay()
    {
        var source = DamageSource;
        if (source != null && source.ActiveInScene && source.Get<TargetableBehaviour>() != null)
        {
            var away = (Transform.Position - source.Transform.Position).ToVector2();
            if (away != Vector2.Zero) return Vector2.Normalize(away) * movementRange.Random();
        }
        return Utils.RandomizePositionInCircle(movementRange.minRange, movementRange.maxRange);
    }
}
