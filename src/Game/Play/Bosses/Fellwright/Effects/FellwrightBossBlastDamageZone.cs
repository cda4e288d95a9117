using Quellmarch.Engine.Sprites;

namespace Quellmarch.Bosses;

/// <summary>The place that a blast has destroyed. It stays scorched, and smokes for a while.</summary>
public sealed class FellwrightBossBlastDamageZone : Component
{
    private const float FadeTime = 1;

    /// <summary>Seconds.</summary>
    public float smokesDuration;

    public SceneObject smokesParent = null!;

    private readonly Accumulator smokeTime = new();
    private readonly List<Sprite> smokes = [];
    private bool shouldTurnOffSmokes;

    public void Show()
    {
        Object.SetActive(true);
        smokeTime.Reset();
        shouldTurnOffSmokes = true;
        foreach (var smoke in smokes)
        {
            Work.Cancel(smoke.Object);
            smoke.Alpha = 1;
            smoke.Object.SetActive(true);
        }
    }

    protected override void OnCreate()
    {
        smokeTime.total = smokesDuration;
        smokeTime.Reset();
        smokesParent.GetAllInChildren(smokes, includeInactive: true);
    }

    protected override void OnFrame()
    {
        if (!shouldTurnOffSmokes) return;
        smokeTime.Increase(Time.Delta);
        if (!smokeTime.IsFull()) return;
        shouldTurnOffSmokes = false;
        foreach (var smoke in smokes)
            Tween.Alpha(smoke.Object, 0, FadeTime).Delay(Rng.Range(0.1f, 0.3f)).OnComplete(smoke.Object.SetActive, false);
    }
}
