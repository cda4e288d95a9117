using Quellmarch.Engine;

namespace Quellmarch.Windows;

/// <summary>Lights up something that has changed.</summary>
public interface IFlashEffect : IEngineObject
{
    void FlashExtended();
    void Flash();
}
