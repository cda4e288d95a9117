using Quellmarch.Workshop.Curios;
using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Icons;
using Quellmarch.Workshop.InterfaceKit;
using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Puppets;
using Quellmarch.Workshop.Structures;
using Quellmarch.Workshop.Tutorials;
using Quellmarch.Workshop.UpgradesRoom;

namespace Quellmarch.Workshop.Building;

/// <summary>Everything that draws sprites. Each picture chooses its own sheet.</summary>
public static class PictureSources
{
    public static IReadOnlyList<IPictureSource> All { get; } =
    [
        .. FigureBook.Sources, .. StructureBook.Sources, .. DecorationPictures.Sources, .. EffectBook.Sources, .. CurioPictures.Sources,
        new IconPictures(), new MedalPictures(), new QuickMenuPictures(), new PortraitPictures(), new KitPictures(), new PuppetPictures(),
        new TitlePictures(), new MapPictures(), new BriefingPictures(), new PlanetPictures(), new TesseraPictures(), new BorealisPictures(),
        new PowerPictures(), new TutorialPictures(), new CardPictures(), new UpgradePictures()
    ];
}
