using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>Something that goes and comes with the HUD.</summary>
public interface HideableView : IEngineObject
{
    bool IsHidden { get; }

    /// <summary>0 seconds or less hide it at once.</summary>
    void Hide(float time);

    void Hide(bool animate);
    void Show();
}
