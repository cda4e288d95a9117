namespace Quellmarch.Hud;

/// <summary>For an object whose menu has a different offset than other menus of its kind.</summary>
public sealed class QuickMenuManagerConfigurationScript : Component
{
    public Vector3 quickMenuOffset;
}
