using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>Accepts all touches of its area. Each tap turns it green, or white again.</summary>
[Requires(typeof(Sprite))]
internal sealed class TouchedPicture : DelegatedTouchBehaviour
{
    private bool isGreen;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        isGreen = !isGreen;
        Get<Sprite>()!.Color = isGreen ? Color.FromHex(0x60FF60) : Color.White;
    }
}
