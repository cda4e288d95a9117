using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>On an object whose menu lies elsewhere than the menus of its kind.</summary>
public class QuickMenuManagerConfigurationScript : Component
{
    public Vector3 quickMenuOffset;
}
