using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Hud;

/// <summary>
/// Crystals burst from the ground and fly to the energy counter, which goes up when they arrive. All of this is drawn in front of the
/// battle.
/// </summary>
public sealed partial class VozovaduSurgeLogicScript : Component, PowerLogicScript
{
    private const float Radius = 60, SecondsOut = 0.7f, SecondsHome = 1, FadeSeconds = 0.1f;

    private static readonly Vector2 nowhere = new(-1000, 1000);

    /// <summary>Shown at the place itself.</summary>
    public List<ProjectileParticleConfiguration> particles = [];

    /// <summary>The flying crystals.</summary>
    public List<ProjectileParticleConfiguration> rocks = [];

    public List<ProjectileParticleConfiguration> rays = [];

    /// <summary>Relative to the place, one for each beam.</summary>
    public List<Vector2> rayOffsets = [new(-13, -25), new(31, -1), new(-25, 17)];

    [NameOf("sound")] public string launchSoundName = "";
    [NameOf("sound")] public string travelSoundName = "";

    private readonly List<Vector2> targets = [];
    private AudioHandlerSoundGroup launchSound = null!, travelSound = null!;
    private Action giveVozovadu = null!;
    [Setting("vozovaduBonus")] private float vozovaduBonus;

    public void SetDuration(float duration) { }

    public void Init(Vector2 destination, PowerLogicObserver observer)
    {
        launchSound.Play();
        travelSound.Play();
        foreach (var particle in particles) Spawn(particle, destination);
        targets.Clear();
        Utils.GetPointsInCircle(Radius, rocks.Count, targets);
        var home = GetCounter();
        for (var i = 0; i < rocks.Count; i++) SendRock(rocks[i], destination, destination + targets[i], home);
        for (var i = 0; i < rays.Count; i++) Spawn(rays[i], destination + rayOffsets[i]);
        Work.Call(SecondsOut + SecondsHome, giveVozovadu); // also happens if this object is gone by then
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    protected override void OnCreate()
    {
        (launchSound, travelSound) = (new AudioHandlerSoundGroup(launchSoundName), new AudioHandlerSoundGroup(travelSoundName));
        giveVozovadu = GiveVozovadu;
    }

    private void GiveVozovadu()
    {
        if (!Exists) return; // the battle is over
        UniqueGameObjects.GetMainPlayerEnergy()?.IncreaseCurrent(vozovaduBonus);
        UniqueGameObjects.GetResourcesView()?.DoEnergyGlow();
    }

    /// <summary>The counter's position for the camera of the menus.</summary>
    private static Vector2 GetCounter()
    {
        var (view, camera) = (UniqueGameObjects.GetResourcesView(), UniqueGameObjects.GetGuiCamera());
        return view == null || camera == null ? nowhere : camera.ScreenToWorld(view.GetPowerVozovaduPositionReference());
    }

    private static void SendRock(in ProjectileParticleConfiguration rock, Vector2 from, Vector2 by, Vector2 home)
    {
        var particle = Spawn(rock, from);
        if (particle == null) return;
        var (flying, seconds) = (particle.Object, SecondsHome + Rng.Range(-0.2f, 0.2f));
        particle.CachedTweenDescr = Tween.MoveLocal(flying, by.ToVector3(), SecondsOut).Ease(Easing.CircOut);
        particle.CachedTweenDescr = Tween.MoveLocal(flying, home.ToVector3(), seconds).Delay(SecondsOut).Ease(Easing.CubicIn);
        particle.CachedTweenDescr = Tween.Alpha(flying, 0, FadeSeconds).Delay(SecondsOut + seconds);
    }

    private static ProjectileParticleScript? Spawn(in ProjectileParticleConfiguration configuration, Vector2 place)
    {
        var spawned = configuration.template == null ? null : PoolManager.Spawn(configuration.template);
        if (spawned == null) return null;
        var particle = spawned.Get<ProjectileParticleScript>()!;
        particle.Spawn(place.ToVector3(), Vector3.UnitX, configuration);
        return particle;
    }
}
