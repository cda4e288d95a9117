using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>What somebody on the field says.</summary>
public abstract class UnitDialog : Component
{
    public abstract void SetText(string text);
    public abstract void Show();
    public abstract void Hide();

    /// <summary>Who says it.</summary>
    public abstract void SetTarget(Transform target);

    /// <summary>From him to the bubble, on the screen.</summary>
    public abstract void SetPositionOffset(Vector2 offset);
}
