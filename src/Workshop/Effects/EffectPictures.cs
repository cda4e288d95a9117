using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Effects;

/// <summary>The frames and clips of a group of effects, for one sheet.</summary>
public sealed class EffectPictures(string sheet, IReadOnlyList<Effect> effects) : IPictureSource
{
    private const float FramesPerSecond = 30;

    public IReadOnlyList<Effect> Effects { get; } = effects;

    public IEnumerable<Picture> Pictures() => Effects.SelectMany(effect => IsSprite(effect) ? [Drawing(effect, 0, effect.Name)] : Frames(effect));

    public IEnumerable<Clip> Clips() =>
        from effect in Effects
        where !IsSprite(effect)
        select new Clip(effect.Name, [.. Enumerable.Range(0, effect.Drawings * effect.Hold).Select(frame => FrameName(effect, frame))],
            FramesPerSecond, effect.Wrap, [.. effect.Events.Select(action => action with { Frame = action.Frame * effect.Hold })]);

    private IEnumerable<Picture> Frames(Effect effect)
    {
        for (var drawing = 0; drawing < effect.Drawings; drawing++)
        {
            var picture = Drawing(effect, drawing, FrameName(effect, drawing * effect.Hold));
            yield return picture;
            for (var held = 1; held < effect.Hold; held++)
                yield return picture.Again(FrameName(effect, drawing * effect.Hold + held));
        }
    }

    private Picture Drawing(Effect effect, int drawing, string name)
    {
        var side = 2 * (int)MathF.Ceiling(effect.Reach);
        return new Picture(sheet, name, side, side, canvas => effect.Draw(new Brush(canvas), effect.TimeOf(drawing)));
    }

    private static bool IsSprite(Effect effect) => effect.Wrap == ClipWrap.Single;

    private static string FrameName(Effect effect, int frame) => $"{effect.Name}_{frame + 1:D4}";
}
