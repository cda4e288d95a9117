using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Casts a power with a key, regardless of its rules and cooldown.</summary>
internal sealed class PowerControllerTester : Component
{
    public Template powerTemplate = null!;
    [NameOf("setting")] public string configurationKey = "";
    public Key spawnKey;

    /// <summary>When off, the power strikes at this object's position.</summary>
    public bool useMousePosition = true;

    private PowerController power = null!;

    private Vector2 Place => useMousePosition ? UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(Input.Pointer) : Transform.Position.ToVector2();

    protected override void OnCreate() =>
        power = new PowerControllerBase(configurationKey, powerTemplate, GameSettings.currentGameSettings.GetConfiguration(configurationKey));

    protected override void OnFrame()
    {
        if (Input.Released(spawnKey)) power.InvokeSpecial(Place);
    }
}
