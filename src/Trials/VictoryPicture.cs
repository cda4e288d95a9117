using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Pictures of the interface that aren't widgets, and icons in all their states. It begins when the scene's sheets are loaded.</summary>
internal sealed class VictoryPicture : Component
{
    private const float Medals = -16, Icons = -102, Step = 72;

    private static readonly string[] shown =
        ["orbital_strike_round", "heal_round_pressed", "shield_round", "energy_surge_round_poor", "frostbite_round_locked"];

    protected override void OnStart()
    {
        var ribbon = Widgets.Sliced(this, Skin.Get("kit_ribbon_blue"), 0, 84, 400, 84);
        ribbon.Border = new Vector4(72, 28, 72, 28);
        Widgets.Label(ribbon, "Victory", 38, 0, 9, 240, 50);
        for (var i = 0; i < 3; i++)
            Widgets.Image(this, Skin.Get(i < 2 ? "kit_medal" : "kit_medal_missing"), (i - 1) * 100, Medals, 78, 100);

        for (var i = 0; i < shown.Length; i++) AddIcon(shown[i], (i - 2) * Step);
        AddIcon("focus_round", -2 * Step);
        var cooling = AddIcon("shade_round", 0);
        (cooling.Kind, cooling.FillDirection, cooling.FillAmount) = (ImageKind.Filled, FillDirection.CounterClockwise, 0.7f);
        Widgets.Label(cooling, "14", 24, 0, 0, 60, 30);
    }

    private Image AddIcon(string name, float x)
    {
        var image = Widgets.Image(this, SpriteCache.Instance.GetSprite("icon_" + name), x, Icons, 0, 0);
        image.SetNativeSize();
        return image;
    }
}
