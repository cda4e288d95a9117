namespace Quellmarch.Engine;

/// <summary>Numbers of the object layers, which cameras and line casts use to skip objects.</summary>
public static class Layers
{
    public const int Default = 0;
    /// <summary>Not drawn by the world's camera.</summary>
    public const int Hidden = 1;
    /// <summary>Line casts pass through these objects.</summary>
    public const int IgnoreRaycast = 2;
    /// <summary>Not hidden by the world's fog.</summary>
    public const int Gui = 3;
    /// <summary>Lights that clear the fog. Only the fog's own cameras see them.</summary>
    public const int FogLight = 4;
    /// <summary>Lights that mark ground as explored.</summary>
    public const int ExploredLight = 5;

    /// <summary>The layers of a camera that shows the world as the player sees it.</summary>
    public const int Seen = ~(1 << Hidden | 1 << FogLight | 1 << ExploredLight);

    public static int Of(string name) => name switch
    {
        "Default" => Default,
        "Hidden" => Hidden,
        "Ignore Raycast" => IgnoreRaycast,
        "GUI" => Gui,
        _ => throw new ArgumentException($"There is no object layer named \"{name}\".", nameof(name)),
    };
}
