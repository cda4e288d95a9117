using Quellmarch.Engine.Sprites;

namespace Quellmarch.Bosses;

/// <summary>The mark on the ground that a beam is heading for.</summary>
public sealed class EnemyPeripheralBossTargeting : Component
{
    // Seconds.
    public float showTime = 0.25f;
    public float hideTime = 0.25f;

    /// <summary>The share of the distance that it covers in a second.</summary>
    public float lerpSpeed = 1;

    private readonly List<Sprite> indicators = [];
    private Vector2 targetPosition;
    private bool visible;

    public void Init(bool visible)
    {
        this.visible = visible;
        indicators.Clear();
        Object.GetAllInChildren(indicators);
        foreach (var indicator in indicators) indicator.Alpha = visible ? 1 : 0;
    }

    public void Show(Vector2 position)
    {
        if (visible) return;
        SetPosition(position);
        Transform.Place(position.ToVector3());
        Fade(true, showTime);
    }

    public void Hide()
    {
        if (visible) Fade(false, hideTime);
    }

    public void SetPosition(Vector2 position) => targetPosition = position;

    protected override void OnLateFrame()
    {
        var place = Transform.Position.ToVector2();
        Transform.Place(Vector2.Lerp(place, targetPosition, Math.Clamp(Time.Delta * lerpSpeed, 0, 1)).ToVector3());
    }

    private void Fade(bool visible, float seconds)
    {
        this.visible = visible;
        foreach (var indicator in indicators)
        {
            Work.Cancel(indicator.Object);
            Tween.Alpha(indicator.Object, visible ? 1 : 0, seconds);
        }
    }
}
