namespace Quellmarch.Combat;

/// <summary>A place where a story drops a big meteorite and later breaks its rock.</summary>
public sealed class MeteoritePlace : Component
{
    public MeteoriteControllerScript meteoriteController = null!;

    private string Rock => $"{Object.Name} rock";

    public void Fall() => meteoriteController.SendMeteorite(Object.Name, Rock, 0);

    /// <summary>Does nothing if no meteorite has fallen there.</summary>
    public void Break() => meteoriteController.BreakMeteorite(Rock);
}
