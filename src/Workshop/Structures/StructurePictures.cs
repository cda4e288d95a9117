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
        select new Clip(name, [.. Enumerable.Range(1, motion.Drawings * motion.Hold).Select(frame => $"{name}_{frame:D4}")],
            FramesPerSecond, motion.Wrap, [.. motion.Events.Select(action => action with { Frame = action.Frame * motion.Hold })]);

    public static string ClipName(Structure structure, Motion motion) =>
        structure.Name + (structure.Name.Length > 0 && motion.Name.Length > 0 ? "_" : "") + motion.Name;

    /// <summary>Each moment of a structure is drawn once, however many clips show it.</summary>
    private IEnumerable<Picture> Frames(Structure structure)
    {
        var side = 2 * (int)MathF.Ceiling(structure.Reach * structure.Size * Structure.Unit);
        var drawn = new Dictionary<Moment, Picture>();
        foreach (var motion in structure.Motions)
        {
            var name = ClipName(structure, motion);
            for (var frame = 0; frame < motion.Drawings * motion.Hold; frame++)
            {
                var moment = motion.Drawing(frame / motion.Hold);
                if (!drawn.TryGetValue(moment, out var picture))
                {
                    picture = new Picture(sheet, $"{name}_{frame + 1:D4}", side, side, canvas => structure.Draw(canvas, moment));
                    drawn.Add(moment, picture);
                    yield return picture;
                }
                else
                    yield return picture.Again($"{name}_{frame + 1:D4}");
            }
        }
    }
}
