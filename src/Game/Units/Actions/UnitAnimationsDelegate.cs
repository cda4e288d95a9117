using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>Plays clips for units that can't do it with a clip's name alone.</summary>
public interface UnitAnimationsDelegate : IEngineObject
{
    void PlayReloadAnimation();
    void PlayIdleAnimation();
}
