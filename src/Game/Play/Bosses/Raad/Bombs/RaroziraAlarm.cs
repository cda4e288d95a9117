using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Lights up a bomb's mark while it is going to hit the Rarozira, unless the player sends her somewhere else.</summary>
[Requires(typeof(BossBombScript))]
[Requires(typeof(ParabolaBehaviour))]
[Requires(typeof(ProjectileDamageScript))]
public sealed class RaroziraAlarm : Component, Poolable
{
    [NameOf("sound")] public string alarmSoundName = "";

    private BossBombScript bomb = null!;
    private ParabolaBehaviour flight = null!;
    private ProjectileDamageScript load = null!;
    private IAudiable alarmSound = null!;
    private bool isAlarmed;

    public void OnSpawned() => isAlarmed = false;

    protected override void OnCreate()
    {
        bomb = Get<BossBombScript>()!;
        flight = Get<ParabolaBehaviour>()!;
        load = Get<ProjectileDamageScript>()!;
        alarmSound = new AudioHandlerSoundGroup(alarmSoundName);
    }

    protected override void OnPhysicsStep()
    {
        if (bomb.Warning is not { Exists: true } mark) return;
        var alarm = RaadBossStage.FindRarozira() is { Exists: true } rarozira && IsGoingToHit(rarozira);
        if (alarm && !isAlarmed) alarmSound.Play(mark.Transform);
        mark.SetAlarm(isAlarmed = alarm);
    }

    /// <summary>Where she is, or where she will stop.</summary>
    private bool IsGoingToHit(TargetableBehaviour rarozira) =>
        Covers(rarozira.GetPosition()) || rarozira.NavMovementBehaviour is { Exists: true } legs && legs.IsMoving() && Covers(legs.GetDestination());

    private bool Covers(Vector2 place) => Utils.IsInRange(flight.Destination.ToVector2(), place, load.Damage.areaDamageRange);
}
