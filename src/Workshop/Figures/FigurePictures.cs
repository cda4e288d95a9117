using System.Runtime.CompilerServices;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Figures;

/// <summary>All frames and clips of a group of figures, for one sheet.</summary>
/// <param name="code">Names the classes that list the figures. A new figure there makes only this sheet again.</param>
public sealed class FigurePictures(string sheet, IReadOnlyList<Figure> figures, [CallerArgumentExpression(nameof(figures))] string code = "")
    : IPictureSource, IDrawnBy
{
    private const float FramesPerSecond = 30;

    public string Sheet { get; } = sheet;

    public IReadOnlyList<Figure> Figures { get; } = figures;

    public string DrawnBy { get; } = $"{code} {nameof(FigurePictures)}";

    public IEnumerable<Picture> Pictures() => Figures.SelectMany(Frames);

    public IEnumerable<Clip> Clips() =>
        from figure in Figures
        from motion in figure.Motions
        select Clip(figure, motion);

    /// <summary>If the game moves a muzzle, the figure is drawn again.</summary>
    public string DrawsFrom => string.Join(' ',
        from figure in Figures
        from motion in figure.Motions
        from drawing in Enumerable.Range(0, motion.Drawings)
        select Muzzles.PoseOf(figure, motion, drawing).Muzzle);

    private static Clip Clip(Figure figure, Motion motion)
    {
        var name = ClipName(figure, motion);
        var layers = LayersOf(figure, motion).Count;
        return new Clip(figure.ClipPrefix + name,
            [.. Enumerable.Range(0, motion.Drawings * motion.Hold).Select(frame => FrameName(name, frame, layers > 0 ? 1 : 0))],
            FramesPerSecond, motion.Wrap,
            [.. motion.Events.Select(action => action with { Frame = action.Frame * motion.Hold })])
        {
            Layers = layers
        };
    }

    /// <summary>Many clips share poses; each pose of a figure is drawn once.</summary>
    private IEnumerable<Picture> Frames(Figure figure)
    {
        var side = 2 * (int)MathF.Ceiling(figure.Reach * figure.Scale);
        var drawn = new Dictionary<(Pose, Func<Figure, Figure>?), Picture>();
        foreach (var motion in figure.Motions)
        {
            var layers = LayersOf(figure, motion);
            if (layers.Count == 0)
                foreach (var picture in Layer(figure, motion, null, 0)) yield return picture;
            for (var layer = 0; layer < layers.Count; layer++)
                foreach (var picture in Layer(layers[layer](figure), motion, layers[layer], layer + 1)) yield return picture;
        }

        IEnumerable<Picture> Layer(Figure looks, Motion motion, Func<Figure, Figure>? look, int layer)
        {
            var name = ClipName(figure, motion);
            for (var frame = 0; frame < motion.Drawings * motion.Hold; frame++)
            {
                var pose = Muzzles.PoseOf(figure, motion, frame / motion.Hold);
                if (drawn.TryGetValue((pose, look), out var picture)) yield return picture.Again(FrameName(name, frame, layer));
                else
                {
                    picture = new Picture(Sheet, FrameName(name, frame, layer), side, side, canvas => looks.Draw(canvas, pose));
                    drawn.Add((pose, look), picture);
                    yield return picture;
                }
                if (layer < 2 && motion.RestsAs is { } rest && frame == motion.Drawings * motion.Hold - 1) yield return picture.Again(rest);
            }
        }
    }

    private static IReadOnlyList<Func<Figure, Figure>> LayersOf(Figure figure, Motion motion) => motion.Layers ?? figure.Layers;

    public static string ClipName(Figure figure, Motion motion) => 
        figure.Name + (motion.Name.Length > 0 ? "_" + motion.Name : "") + figure.Postfix;

    /// <summary>Frame numbers in names start at 1, and so do layers; layer 0 is a clip without layers.</summary>
    private static string FrameName(string clip, int frame, int layer) => $"{clip}_{(layer > 0 ? $"layer{layer}_" : "")}{frame + 1:D4}";
}
