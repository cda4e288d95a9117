using System.Numerics;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Energy, command points and sight for nothing.</summary>
internal sealed class GiftsPanel : Component
{
    private const int Gift = 100;
    private const float Gap = 4;

    private static readonly Vector2 ButtonSize = new(126, 34);

    /// <summary>Offers to try the controls of a phone.</summary>
    public PhoneTrial? phone;

    protected override void OnStart()
    {
        var player = UniqueGameObjects.GetMainPlayer()!;
        List<(string Text, Action Clicked)> gifts =
        [
            ($"Energy +{Gift}", () => player.GiveEnergyReward(Gift)), ("Point +1", () => player.GiveCommandPointReward(1)), ("Fog", new FogSwitch().Next),
        ];
        if (phone != null) gifts.Add(("Phone / mouse", phone.Switch));
        var canvas = Widgets.Canvas("Gifts");
        canvas.Object.Add<GameCanvasBlockScript>();
        for (var i = 0; i < gifts.Count; i++)
        {
            var button = Widgets.Button(canvas, gifts[i].Text, Tone.Green, 0, 0, ButtonSize.X, ButtonSize.Y);
            var x = (i - (gifts.Count - 1) / 2f) * (ButtonSize.X + Gap);
            button.Get<RectTransform>()!.Pin(new Vector2(0.5f, 0), new Vector2(x, 10), ButtonSize);
            button.Clicked.Add(gifts[i].Clicked);
        }
    }
}
