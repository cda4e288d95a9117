using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Hud;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>The mark on the ground that a beam is heading for. It pulses, or it wouldn't be noticed below a squad.</summary>
public sealed class EnemyPeripheralBossTargeting : Component
{
    private const float PulseTime = 0.5f, Pulse = 0.18f; // seconds; the share by which it grows

    // Seconds.
    public float showTime = 0.25f;
    public float hideTime = 0.25f;

    /// <summary>The share of the distance that it covers in a second.</summary>
    public float lerpSpeed = 1;

    /// <summary>Points at it from the edge of the screen while it is out of sight.</summary>
    [Carries(typeof(BaseWarningScript))] public Template? warningTemplate;

    /// <summary>Played when it appears.</summary>
    [NameOf("sound")] public string alarmSoundName = "";

    private readonly List<Sprite> indicators = [];
    private IAudiable alarmSound = null!;
    private BaseWarningScript? warning;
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
        alarmSound.Play(Transform);
        warning = warningTemplate == null ? null : PoolManager.Spawn(warningTemplate)?.Get<BaseWarningScript>();
        if (warning != null) warning.SetReferenceTransform(Transform);
    }

    public void Hide()
    {
        if (!visible) return;
        Fade(false, hideTime);
        if (warning == null) return;
        warning.Release();
        warning = null;
    }

    public void SetPosition(Vector2 position) => targetPosition = position;

    protected override void OnCreate() => alarmSound = new AudioHandlerSoundGroup(alarmSoundName);

    protected override void OnLateFrame()
    {
        var size = 1 + Pulse * MathF.Abs(MathF.Sin((float)Time.Now * MathF.PI / PulseTime));
        Transform.LocalScale = new Vector3(size, size, 1);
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
