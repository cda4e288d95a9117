using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Battlefield;

/// <summary>
/// Sets the brightness of explored ground to the player's gray vision value. It is on the object that shows the explored ground to
/// the fog camera.
/// </summary>
[Requires(typeof(MeshRenderer))]
public sealed class UpdateGreyVisionValueScript : Component
{
    private readonly Material material = new("Explored");
    private PlayerControllerBase? player;
    private float currentValue = -1;

    protected override void OnStart()
    {
        Get<MeshRenderer>()!.Material = material;
        if (UniqueGameObjects.GetWorld() is { } world) player = world.GetPlayerController(Players.PLAYER_0);
    }

    protected override void OnLateFrame()
    {
        if (player == null || player.greyVisionValue == currentValue) return;
        currentValue = player.greyVisionValue;
        material.Color = new Color(1, currentValue, 1, 1);
    }
}
