using Quellmarch.Engine.Sprites;

namespace Quellmarch.Hud;

/// <summary>Fades a sign on the HUD so that the player can see the units and buildings below it.</summary>
public sealed class FaintOverUnitsScript : Component
{
    private readonly List<(Sprite Sprite, float Alpha)> pictures = []; // with the alpha values from the template
    private readonly SignTransparency transparency = new(showsTargets: true);

    protected override void OnCreate()
    {
        var sprites = new List<Sprite>();
        Object.GetAllInChildren(sprites, includeInactive: true);
        pictures.AddRange(sprites.Select(static sprite => (sprite, sprite.Alpha)));
    }

    protected override void OnLateFrame()
    {
        var (world, gui) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetGuiCamera());
        if (world == null || gui == null) return;
        if (!transparency.Update(world.ScreenToWorld(gui.WorldToScreen(Transform.Position.ToVector2())))) return;
        foreach (var (sprite, alpha) in pictures) sprite.Alpha = alpha * transparency.Alpha;
    }
}
