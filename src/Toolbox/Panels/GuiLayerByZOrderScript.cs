namespace Quellmarch.Toolbox;

public enum GuiLayerName
{
    WarningsAndNotifications = 0,
    QuickMenu = 1,
    Hud = 2,
}

/// <summary>Keeps an element at the depth of its layer: smaller values are nearer.</summary>
public sealed class GuiLayerByZOrderScript : Component
{
    public GuiLayerName layerName = GuiLayerName.Hud;

    public static float GetZForLayer(GuiLayerName layer) => layer switch
    {
        GuiLayerName.WarningsAndNotifications => 0,
        GuiLayerName.QuickMenu => 200,
        GuiLayerName.Hud => 100,
        _ => 300,
    };

    protected override void OnLateFrame()
    {
        var (place, depth) = (Transform.LocalPosition, GetZForLayer(layerName));
        if (place.Z != depth) Transform.LocalPosition = place with { Z = depth };
    }
}
