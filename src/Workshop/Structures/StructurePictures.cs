using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Structures;

/// <summary>All frames and clips of a group of structures, for one sheet.</summary>
public sealed class StructurePictures(string sheet, IReadOnlyList<Structure> structures) : IPictureSource
{
    private const float FramesPerSecond = 30;

    public IReadOnlyList<Structure> Structures { get; } = structures;

    public IEnumerable<Picture> Pictures() => Structures.SelectMany(Frames);

    public IEnumerable<Clip> Clips() =>
        from structure in Structures
        from motion in structure.Motions
        let name = ClipName(structure, motion)
        let layers = structure.LayersOf(motion).Count
        select new Clip(name, [.. Enumerable.Range(1, motion.Drawings * motion.Hold).Select(frame => FrameName(name, frame, layers > 0 ? 1 : 0))],
            FramesPerSecond, motion.Wrap, [.. motion.Events.Select(action => action with { Frame = action.Frame * motion.Hold })])
        {
            Layers = layers
        };

    public static string ClipName(Structure structure, Motion motion) =>
        structure.Name + (structure.Name.Length > 0 && motion.Name.Length > 0 ? "_" : "") + motion.Name;

    /// <summary>Each moment of a structure is drawn only once, however many clips show it.</summary>
    private IEnumerable<Picture> Frames(Structure structure)
    {
        var side = 2 * (int)MathF.Ceiling(structure.Reach * structure.Size * Structure.Unit);
        var drawn = new Dictionary<(Moment, Action<Pencil, Moment>), Picture>();
        foreach (var motion in structure.Motions)
        {
            var layers = structure.LayersOf(motion);
            if (layers.Count == 0)
                foreach (var picture in Layer(structure, motion, 0)) yield return picture;
            for (var layer = 0; layer < layers.Count; layer++)
                foreach (var picture in Layer(layers[layer], motion, layer + 1)) yield return picture;
        }

        IEnumerable<Picture> Layer(Structure looks, Motion motion, int layer)
        {
            var name = ClipName(structure, motion);
            for (var frame = 0; frame < motion.Drawings * motion.Hold; frame++)
            {
                var moment = motion.Drawing(frame / motion.Hold);
                if (drawn.TryGetValue((moment, looks.Body), out var picture)) yield return picture.Again(FrameName(name, frame + 1, layer));
                else
                {
                    picture = new Picture(sheet, FrameName(name, frame + 1, layer), side, side, canvas => looks.Draw(canvas, moment));
                    drawn.Add((moment, looks.Body), picture);
                    yield return picture;
                }
            }
        }
    }

    /// <summary>Frames and layers are counted from 1; layer 0 is a clip without layers.</summary>
    private static string FrameName(string clip, int frame, int layer) => $"{clip}_{(layer > 0 ? $"layer{layer}_" : "")}{frame:D4}";
}
