using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The comics before the first landing on a planet.</summary>
public sealed class PlanetComics
{
    public List<PlanetComicInfo> planetComics = [];

    /// <summary>The name of the comic's template; null if the planet has none.</summary>
    public string? GetPlanetComic(Planet planet) => planetComics.Find(comic => comic.planet == planet)?.comicReferenceName.comicTemplateName;
}

public sealed class PlanetComicInfo
{
    public Planet planet;
    public ComicReferenceAsset comicReferenceName = null!;
}
