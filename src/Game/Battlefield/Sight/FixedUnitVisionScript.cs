using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Sight at a place, whoever stands there: wards, powers, scenes that reveal something.</summary>
public sealed class FixedUnitVisionScript : UnitVisionScript
{
    private const float defaultFadeTime = 0.5f;

    public float visionRange;
    public string playerName = "";
    public bool fadeOnStart;

    private float originalVisionRange;
    private Tween fadeInTween;
    private Action<float>? grow;

    public override int GetPlayer() => Players.GetPlayerNumber(playerName);

    public void SetPlayer(int player) => playerName = Players.GetPlayerName(player);

    /// <summary>Opens the sight slowly.</summary>
    public void FadeIn(float seconds)
    {
        if (fadeInTween.IsRunning) Work.Cancel(fadeInTween);
        else originalVisionRange = visionRange;
        visionRange = 0;
        fadeInTween = Tween.Value(Object, 1, originalVisionRange, seconds, grow ??= range => visionRange = range);
    }

    protected override float GetOwnRange() => visionRange;

    protected override void OnStart()
    {
        if (fadeOnStart) FadeIn(defaultFadeTime);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (!fadeInTween.IsRunning) return;
        Work.Cancel(fadeInTween);
        visionRange = originalVisionRange;
    }
}
