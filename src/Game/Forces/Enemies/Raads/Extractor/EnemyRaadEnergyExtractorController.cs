using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>
/// A machine as big as a hill that drinks a planet. It groans when the stage hits it, and its end shakes the whole land. The wreck stays.
/// </summary>
[Requires(typeof(HealthBehaviour))]
public sealed class EnemyRaadEnergyExtractorController : Component, Poolable
{
    private static readonly float[] blasts = [0.2f, 0.7f, 1.1f, 1.4f, 2.7f, 2.8f]; // seconds after its death

    public EnemyRaadEnergyExtractorModel model = null!;
    public ShakeCameraParameters hitShakeParameters = new() { time = 1.5f, magnitude = 10 };
    public ShakeCameraParameters deathShakeParameters = new() { time = 0.5f, magnitude = 10 };

    /// <summary>The time between two shakes.</summary>
    public readonly Accumulator deathShakeDelay = new() { total = 0.2f };
    [NameOf("sound")] public string extractorSoundName = "", explosionSoundName = "";

    private readonly Action playExplosion;
    private HealthBehaviour health = null!;
    private IAudiable extractorSound = null!, explosionSound = null!;
    private bool allowHit = true, playingDeathAnimation;

    public EnemyRaadEnergyExtractorController() => playExplosion = () => explosionSound.Play(Transform);

    /// <summary>Called when something in the stage hits the machine. While it is still groaning, further hits have no effect.</summary>
    public void Hit()
    {
        if (!allowHit) return;
        allowHit = false;
        model.PlayHit();
        extractorSound.Play(Transform);
    }

    public void OnPooled() => (allowHit, playingDeathAnimation) = (true, false);

    protected override void OnCreate()
    {
        extractorSound = new AudioHandlerSoundGroup(extractorSoundName);
        explosionSound = new AudioHandlerSoundGroup(explosionSoundName);
        model.EventHit.Add(ShakeOnHit);
        model.EventHitCompleted.Add(OnHitCompleted);
        model.EventDeathEvent.Add(OnCollapsed);
        health = Get<HealthBehaviour>()!;
        health.EventDeath.Add(OnDeath);
    }

    protected override void OnDestroy()
    {
        model.EventHit.Remove(ShakeOnHit);
        model.EventHitCompleted.Remove(OnHitCompleted);
        model.EventDeathEvent.Remove(OnCollapsed);
        health.EventDeath.Remove(OnDeath);
    }

    protected override void OnFrame()
    {
        if (!playingDeathAnimation) return;
        deathShakeDelay.Increase(Time.Delta);
        if (!deathShakeDelay.IsFull()) return;
        deathShakeParameters.Shake(Transform.Position);
        deathShakeDelay.Reset();
    }

    private void OnDeath(HealthBehaviour dead)
    {
        allowHit = false;
        model.PlayDeath();
        playingDeathAnimation = true;
        deathShakeDelay.Fill();
        extractorSound.Stop();
        foreach (var delay in blasts) Work.Call(Object, delay, playExplosion);
    }

    /// <summary>The groan can end after the machine's death.</summary>
    private void OnHitCompleted() => allowHit = health.IsAlive();

    private void OnCollapsed()
    {
        playingDeathAnimation = false;
        deathShakeParameters.Shake(Transform.Position);
    }

    private void ShakeOnHit() => hitShakeParameters.Shake(Transform.Position);
}
