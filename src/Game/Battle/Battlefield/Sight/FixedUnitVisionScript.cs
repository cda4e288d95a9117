using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>Vision at a fixed place, even without a unit: for wards, powers, and scenes that reveal something.</summary>
public sealed class FixedUnitVisionScript : UnitVisionScript
{
    private const float DefaultFadeTime = 0.5f;

    public float visionRange;
    [NameOf("player")] public string playerName = "";
    public bool fadeOnStart;

    private World? world;
    private float originalVisionRange; // while it fades in
    private Tween fadeInTween;
    private Action<float>? grow;

    public override int GetPlayer() => Players.GetPlayerNumber(playerName);

    /// <summary>Takes effect the next time this component is enabled.</summary>
    public void SetPlayer(int player) => playerName = Players.GetPlayerName(player);

    public void Configure(Configuration? configuration)
    {
        if (configuration == null) return;
        EndFade();
        visionRange = configuration.GetFloat("range", visionRange);
    }

    /// <summary>Increases the range slowly. If it is already increasing, the final range stays the same.</summary>
    public void FadeIn(float seconds)
    {
        EndFade();
        originalVisionRange = visionRange;
        visionRange = 0;
        fadeInTween = Tween.Value(Object, 1, originalVisionRange, seconds, grow ??= range => visionRange = range);
    }

    protected override float GetOwnRange() => visionRange;

    protected override PlayerControllerBase? GetOwner() => world == null ? null : world.GetPlayerController(GetPlayer());

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
    }

    protected override void OnStart()
    {
        if (fadeOnStart) FadeIn(DefaultFadeTime);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        EndFade();
    }

    private void EndFade()
    {
        if (!fadeInTween.IsRunning) return;
        Work.Cancel(fadeInTween);
        visionRange = originalVisionRange;
    }
}
