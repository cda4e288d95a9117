namespace Quellmarch.Foundation;

/// <summary>Displays a text and is told when the language changes.</summary>
public interface LocalizationObserver : IEngineObject
{
    void OnLocalizationChanged();
}
