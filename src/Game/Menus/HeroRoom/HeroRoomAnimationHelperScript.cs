using Quellmarch.Engine;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Lets the room's animation light up the portrait.</summary>
public sealed class HeroRoomAnimationHelperScript : Component
{
    public SceneObject portraitFlashEffect = null!;

    public void PlayPortraitFlash()
    {
        portraitFlashEffect.GetInChildren<IFlashEffect>()?.Flash();
    }
}
