using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Menus;
using Quellmarch.Workshop.Puppets;
using SkiaSharp;

namespace Quellmarch.Workshop.Comics;

/// <summary>The ending: back where it began, with more guests. One more comic follows after the credits.</summary>
internal static class EndComics
{
    private static readonly SKColorFilter lamplight = SKColorFilter.CreateLighting(Colour.Of(0xc8b8d8), Colour.Of(0x100c1c));

    public static Action<SKCanvas>[] Ending { get; } = [LightsOn, Supper];

    public static Action<SKCanvas>[] Last { get; } = [OneMoreCup];

    /// <summary>The cups had stopped halfway.</summary>
    private static void LightsOn(SKCanvas canvas) =>
        IntroComic.Night(canvas, areCrystalsLit: true, static canvas => Pencil.Draw(canvas, static pencil => pencil.Glow(236, 330, 190, Tones.Cyan, .5f)));

    /// <summary>The same chairs, the same machine. The Gaar have brought soup, and there is a seat for everyone who walked this far.</summary>
    private static void Supper(SKCanvas canvas) => IntroComic.Evening(canvas, static canvas =>
    {
        Cast.Figure(canvas, "hero_special_rarozira", "idle", 0, 766, 376, 1.6f, looksLeft: true);
        Cast.Figure(canvas, "hero_special_rarozira", "gun", 7, 766, 376, 1.6f, looksLeft: true);
        Cast.AtEase(canvas, "heroMarine", 372, 352, 2.6f);
        Cast.Puppet(canvas, BorealisLife.Supper, 0, 150, 438, 1.5f);
    });

    /// <summary>One pair of eyes in the dark, and it is polite.</summary>
    private static void OneMoreCup(SKCanvas canvas)
    {
        const float horizon = 230;
        Backdrop.Sky(canvas, [0x070814, 0x10142e, 0x1c2248, 0x2c3460], [0, .45f, .8f, 1], horizon);
        Backdrop.Stars(canvas, 130, horizon * .9f);
        Backdrop.Mesas(canvas, horizon, 0x141834, 0x262e54, seed: 4);
        Backdrop.Land(canvas, horizon, 0x2a2440, 0x4a3c5c, seed: 21);
        Backdrop.Lit(canvas, lamplight, () =>
        {
            canvas.Save();
            canvas.Translate(560, 446);
            canvas.Scale(1.9f);
            Campers.Rest(canvas, 0, 0, sip: 1);
            canvas.Restore();
        });
        Backdrop.Sun(canvas, 590, 344, 5, 0xffb060); // the lamp of the machine
        Cast.Figure(canvas, "fellwright_vilerunner", "idle", 0, 116, 446, 2.3f);
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Limb(new SKPoint(152, 424), new SKPoint(190, 436), 5, Tones.Plum);
            pencil.Limb(new SKPoint(190, 436), new SKPoint(214, 424), 5, Tones.Plum);
            Campers.Cup(pencil, 220, 418);
        }, isFine: true);
        Backdrop.Vignette(canvas);
    }
}
