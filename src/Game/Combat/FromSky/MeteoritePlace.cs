using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Where a story lets a big meteorite fall, and breaks its rock later.</summary>
public sealed class MeteoritePlace : Component
{
    public MeteoriteControllerScript meteoriteController = null!;

    private string Rock => $"{Object.Name} rock";

    public void Fall() => meteoriteController.SendMeteorite(Object.Name, Rock, 0);

    /// <summary>Nothing happens where none has fallen.</summary>
    public void Break() => meteoriteController.BreakMeteorite(Rock);
}
