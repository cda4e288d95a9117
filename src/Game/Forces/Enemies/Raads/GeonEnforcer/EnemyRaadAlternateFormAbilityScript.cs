using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// At a certain health, a different unit takes this one's place, with the same wounds. He can't be hurt during the change. If he is
/// interrupted, he stays as he was.
/// </summary>
[Setting("alternateForm?.cooldown?", Into = "cooldown")]
[Setting("alternateForm?.checkMovement?", Into = "checkMovementCondition")]
public sealed partial class EnemyRaadAlternateFormAbilityScript : PhasedAbility, IConfigurationReceiver
{
    public Template? alternativeFormTemplate;

    /// <summary>The flash.</summary>
    public ParticleConfigurationAsset? particleAsset;
    [NameOf("sound")] public string soundName = "";

    [Setting("alternateForm?.lessHealthThan?", Into = "lessHealthThan")]
    [Setting("alternateForm?.healthFactor?", Into = "healthFactor")]
    private readonly AlternateForm alternateForm = new();
    private IAudiable sound = null!;
    private bool isUntouchable;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public override bool AbilityCondition() => alternativeFormTemplate != null
        && (alternateForm.lessHealthThan ? health!.GetFactor() < alternateForm.healthFactor : health!.GetFactor() > alternateForm.healthFactor);

    public override void OnStartRunning()
    {
        targetable!.modifiers!.RemoveAllModifiers();
        SetUntouchable(true);
        if (particleAsset != null) ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 }, Vector3.UnitX, particleAsset);
        sound.Play(Transform);
        base.OnStartRunning();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        SetUntouchable(false);
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("alternateForm", null);
        SetEnabled(block != null && block.GetBool("abilityEnabled", abilityEnabled));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sound = new AudioHandlerSoundGroup(soundName);
    }

    protected override void TakeEffect()
    {
        var other = PoolManager.Spawn(alternativeFormTemplate!);
        if (other == null) return;
        var successor = other.Get<HealthBehaviour>()!;
        successor.SetFactor(health!.GetFactor());
        other.Transform.Place(Transform.Position);
        if (GetInChildren<Sprite>() is { } mine && other.GetInChildren<Sprite>() is { } its) its.FlipX = mine.FlipX;
        Utils.CopyBehaviour(Object, other);
        health.EventReplaced.Raise(health, successor);
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
            if (squad.Order.Target == targetable) squad.Order.Target = successor.Targetable; // he is still the same enemy
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    // These settings are counted or shared with others, so each is only undone once, and only if it was done here.
    private void SetUntouchable(bool on)
    {
        if (isUntouchable == on) return;
        isUntouchable = on;
        health!.SetInvulnerable(on);
        targetable!.CanBeTarget = !on;
        targetable.CanReceiveModifier = !on;
    }
}
