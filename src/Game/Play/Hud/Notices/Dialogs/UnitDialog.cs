namespace Quellmarch.Hud;

/// <summary>The speech bubble of someone on the field.</summary>
public abstract class UnitDialog : Component
{
    public abstract void SetText(string text);
    public abstract void Show();
    public abstract void Hide();

    /// <summary>Sets the speaker.</summary>
    public abstract void SetTarget(Transform target);

    /// <summary>From the speaker to the bubble, in screen units.</summary>
    public abstract void SetPositionOffset(Vector2 offset);
}
