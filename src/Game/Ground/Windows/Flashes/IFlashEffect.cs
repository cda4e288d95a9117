namespace Quellmarch.Windows;

/// <summary>Highlights something that has changed.</summary>
public interface IFlashEffect : IEngineObject
{
    void FlashExtended();
    void Flash();
}
