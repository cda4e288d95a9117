namespace Quellmarch.Units;

/// <summary>Plays clips for units that need more than a clip's name.</summary>
public interface UnitAnimationsDelegate : IEngineObject
{
    void PlayReloadAnimation();
    void PlayIdleAnimation();
}
