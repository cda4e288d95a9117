using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Has grown around two guardians, and screams when it is hurt. Whoever destroys it gets their support.</summary>
public sealed class PrisonScript : Component
{
    private const float ScreamChance = 0.5f;

    [NameOf("clip")] private const string Idle = "fellwright_prison_idle", Scream = "fellwright_prison_scream";

    public Sprite2dSpriteAnimatorByLayers animationController = null!;
    public Template delayedActivationTemplate = null!;
    [NameOf("sound")] public string screamSoundName = "", deathSoundName = "";

    // Relative to the prison: where the squad gathers, and where the two prisoners are until then.
    public Vector2 prisonesSquadOffset = new(0, -35), prisonerOffset1 = new(60, -30), prisonerOffset2 = new(-59, -46);

    private readonly Accumulator screamAccumulator = new() { total = 1 };
    private StructureAnimationDeathHandlerBehaviour structureDeath = null!;
    private IAudiable screamSound = null!, deathSound = null!;

    /// <summary>For stories: the zone around what the army has to protect. Null if there is none.</summary>
    public static PatrolZoneBehaviourBase? GetDefeatCondition()
    {
        var player = UniqueGameObjects.GetWorld()!.GetPlayerController(Players.PLAYER_0);
        return player == null ? null : player.GetPriorityZone();
    }

    protected override void OnCreate()
    {
        structureDeath = Get<StructureAnimationDeathHandlerBehaviour>()!;
        (screamSound, deathSound) = (new AudioHandlerSoundGroup(screamSoundName), new AudioHandlerSoundGroup(deathSoundName));
        var health = Get<HealthBehaviour>()!;
        health.EventDamageReceived.Add(OnDamageReceived);
        health.EventDeath.Add(OnDeath);
        animationController.Completed.Add(OnClipCompleted);
    }

    protected override void OnEnable() => Play(Idle);

    protected override void OnPhysicsStep() => screamAccumulator.Increase(Time.Delta);

    private static void SetMembersActive(SquadBehaviour squad, bool active)
    {
        foreach (var slot in squad.GetSquadSlots())
            if (slot.unit != null) slot.unit.SetActive(active);
    }

    private void Play(string clip) => animationController.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);

    private void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (!health.IsAlive() || Rng.Value >= ScreamChance || !screamAccumulator.IsFull()) return;
        screamAccumulator.Reset();
        Play(Scream);
        screamSound.Play(Transform);
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name == Scream) Play(Idle);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        deathSound.Play(Transform);
        if (UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController player) return;
        var place = Transform.Position.ToVector2();
        var squad = player.SpawnSquad(SquadType.MASTER_GUARDIAN, place + prisonesSquadOffset);
        if (squad == null) return;
        squad.GetSquadUnit(0)!.Transform.Place((place + prisonerOffset1).ToVector3());
        squad.GetSquadUnit(1)!.Transform.Place((place + prisonerOffset2).ToVector3());
        SetMembersActive(squad, false);
        var activation = PoolManager.Spawn(delayedActivationTemplate)!.Get<DelayedObjectActivation>()!;
        activation.DelayedActivation(squad.Object, structureDeath.explosionDelayTime, freed =>
        {
            SetMembersActive(freed.Get<SquadBehaviour>()!, true);
            player.GiveCommandPointReward(1);
        });
    }
}
