using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Comics;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.HeroRoom;
using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Pointers;
using Quellmarch.Workshop.Puppets;
using Quellmarch.Workshop.Sounds;
using Quellmarch.Workshop.Wallpapers;

namespace Quellmarch.Workshop.Building;

/// <summary>Everything that makes something for the packs.</summary>
public static class PackMakers
{
    public static IReadOnlyList<IPackMaker> All { get; } =
    [
        new SheetPackMaker(PictureSources.All), new GroundPackMaker(GameFolders.Content), new SoundPackMaker(), new PuppetPackMaker(), new PointerPackMaker(),
        new WallpaperPackMaker(), new ComicPackMaker(), new SplashPackMaker(),
        new HeroRoomPackMaker(),
    ];
}
