using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>The sound of a gun that fires many times a second: a loop that plays as long as shots follow each other.</summary>
public sealed class RapidFireSound : Component
{
    private const double SecondsWithoutShots = 0.25;

    [NameOf("sound")] public string soundName = "";

    private readonly AudioHandlerSoundGroup sound = new();
    private RangeAttackBehaviour attack = null!;
    private double lastShot;

    protected override void OnCreate()
    {
        sound.SetSoundName(soundName);
        attack = Get<RangeAttackBehaviour>()!;
        attack.RaiseFireEvent.Add(HearShot);
    }

    protected override void OnPhysicsStep()
    {
        if (Time.Now - lastShot > SecondsWithoutShots && sound.IsPlaying()) sound.Stop();
    }

    protected override void OnDisable() => sound.Stop();

    protected override void OnDestroy() => attack.RaiseFireEvent.Remove(HearShot);

    private void HearShot(RangeAttackBehaviour gun, AttackTarget target)
    {
        lastShot = Time.Now;
        if (!sound.IsPlaying()) sound.Play(Transform);
    }
}
