namespace Quellmarch.Workshop.Puppets;

/// <summary>Every puppet of the game.</summary>
public static class PuppetBook
{
    public static IReadOnlyList<Puppet> All { get; } =
    [
        BroodWorm.Puppet, OldGrumble.Puppet, ClerkZero.Body, ClerkZero.EyeFigure, ClerkZero.Hatch, Karst.Puppet, Rarozira.Puppet,
        Extractor.Machine, Extractor.Blasts, Extractor.Wreck
    ];
}
