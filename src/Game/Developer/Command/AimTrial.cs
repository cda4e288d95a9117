using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>A button that arms a power which does nothing, to see the pointer's area. The next click on the ground disarms it.</summary>
internal sealed class AimTrial : Component, AimedPower
{
    [Authored] private string powerKey = "power_orbital_strike";

    private GameBackgroundTouchBehaviour selection = null!; // from the start on

    string AimedPower.PowerKey => powerKey;

    bool ArmedPower.IsArmed() => selection.IsSelectedObject(Object);

    bool AimedPower.CanInvokeOnTerrain(Vector2 place) => UniqueGameObjects.GetWorld()!.IsValidPosition(place);

    protected override void OnStart()
    {
        selection = SceneObject.FindFirst<GameBackgroundTouchBehaviour>()!;
        var button = Widgets.Button(Widgets.Canvas("Aim"), "Aim a strike", Tone.Red, 0, 0, 126, 42);
        button.Get<RectTransform>()!.Pin(Vector2.One, new Vector2(-14, -110), new Vector2(126, 42));
        button.Clicked.Add(Arm);
    }

    private void Arm()
    {
        selection.SetSelected(Object, isGuiElement: true);
        SceneObject.FindFirst<ScreenTouchBehaviour>()!.screenTouchEventHandler.Add(Disarm);
    }

    private void Disarm(Vector2 place, KelvTouch touch)
    {
        SceneObject.FindFirst<ScreenTouchBehaviour>()!.screenTouchEventHandler.Remove(Disarm);
        if (selection.IsSelectedObject(Object)) selection.UnselectObject();
    }
}
