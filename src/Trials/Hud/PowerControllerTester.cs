using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>A key casts a power, whatever its rules and its cooldown say.</summary>
internal sealed class PowerControllerTester : Component
{
    public Template powerTemplate = null!;
    [NameOf("setting")] public string configurationKey = "";
    public Key spawnKey;

    /// <summary>Off, it strikes where this object stands.</summary>
    public bool useMousePosition = true;

    private PowerController power = null!; // from its creation on

    private Vector2 Place => useMousePosition ? UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(Input.Pointer) : Transform.Position.ToVector2();

    protected override void OnCreate() =>
        power = new PowerControllerBase(configurationKey, powerTemplate, GameSettings.currentGameSettings.GetConfiguration(configurationKey));

    protected override void OnFrame()
    {
        if (Input.Released(spawnKey)) power.InvokeSpecial(Place);
    }
}
