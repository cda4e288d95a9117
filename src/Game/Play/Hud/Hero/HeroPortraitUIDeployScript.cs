using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The look of the button for the hero's landing. It pulses until it is pressed, and then looks like any power that is ready to cast.</summary>
public sealed class HeroPortraitUIDeployScript : Component
{
    [NameOf("sprite")] public string selectedSprite = "", notSelectedSprite = "";

    /// <summary>Pulse while he is waiting.</summary>
    public Image? readyAnimation, readyAnimation2;

    /// <summary>Shown while the next click sets his landing place.</summary>
    public SceneObject? armed;

    private Image image = null!;

    public void Init()
    {
        image = Get<Image>()!;
        Unselect();
    }

    public void Select() => Show(selectedSprite, isCalling: false);

    public void Unselect() => Show(notSelectedSprite, isCalling: true);

    private void Show(string sprite, bool isCalling)
    {
        image.Sprite = NamedImage.Find(sprite);
        readyAnimation.SetPulsing(isCalling);
        readyAnimation2.SetPulsing(isCalling);
        if (armed != null) armed.SetActive(!isCalling);
    }
}
