namespace Quellmarch.Hud;

/// <summary>Something that is hidden and shown together with the HUD.</summary>
public interface HideableView : IEngineObject
{
    bool IsHidden { get; }

    /// <summary>With 0 seconds or less, it is hidden immediately.</summary>
    void Hide(float time);

    void Hide(bool animate);
    void Show();
}
