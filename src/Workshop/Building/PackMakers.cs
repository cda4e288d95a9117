namespace Quellmarch.Workshop.Building;

/// <summary>Everything that makes something for the packs.</summary>
public static class PackMakers
{
    public static IReadOnlyList<IPackMaker> All { get; } = [new SheetPackMaker(PictureSources.All)];
}
