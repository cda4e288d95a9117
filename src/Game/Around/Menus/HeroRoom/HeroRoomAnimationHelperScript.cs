using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Lets the animation of the hero room play a flash on the portrait.</summary>
public sealed class HeroRoomAnimationHelperScript : Component
{
    public SceneObject portraitFlashEffect = null!;

    public void PlayPortraitFlash()
    {
        portraitFlashEffect.GetInChildren<IFlashEffect>()?.Flash();
    }
}
