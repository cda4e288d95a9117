using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Gives the power buttons something to cast. The click that follows on an armed one casts it.</summary>
internal sealed class HudHands : TouchBehaviour
{
    public Camera camera = null!;
    public Template bomb = null!;
    public InappConfigurationDataAsset looks = null!;

    /// <summary>For the buttons from left to right. The last one can be used for ever.</summary>
    public string[] powers = [];
    public int[] stock = [];
    public float[] cooldowns = [];

    private readonly List<PowerViewScript> buttons = [];

    private PowerViewScript? Armed => buttons.Find(static button => button.IsSelected);

    public override bool BeginTouch(KelvTouch touch) => touch.fingerId == PlatformInputConfiguration.SELECTION_FINGER_ID && Armed != null;

    public override void EndTouch(KelvTouch touch)
    {
        if (Armed is var armed && armed != null) armed.InvokePower(camera.ScreenToWorld(touch.position));
    }

    protected override void OnStart()
    {
        SceneObject.Find(UniqueGameObjects.POWERS_VIEW_ID)!.GetAllInChildren(buttons);
        for (var i = 0; i < buttons.Count; i++)
        {
            buttons[i].Equip(looks.GetConfiguration(powers[i])!, new TrialPower(bomb, (UnitSize)(i % 4), cooldowns[i]), stock[i]);
            buttons[i].EventPowerSelected.Add(DisarmOthers);
            buttons[i].EventPowerRefused.Add(static place => UniqueGameObjects.GetWorld()!.EffectsController!.CreateTapFeedback(place));
        }
    }

    private void DisarmOthers(PowerViewScript armed)
    {
        UniqueGameObjects.GetGameBackgroundTouch()!.UnselectObject();
        foreach (var button in buttons)
            if (button != armed) button.Unselect();
    }
}
