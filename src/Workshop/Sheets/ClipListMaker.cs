using System.Globalization;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Sheets;

/// <summary>Writes clips as the property list from which the game builds its animations.</summary>
public static class ClipListMaker
{
    /// <summary>The game shows every clip at this rate. A slower drawing is held for several frame numbers.</summary>
    private const float Rate = 30;

    public static string Make(IEnumerable<Clip> clips, params IEnumerable<string> includes)
    {
        using var list = new PListWriter();
        list.Includes(includes);
        list.Dict("animations", () =>
        {
            foreach (var clip in clips)
                list.Dict(clip.Name, () => Write(list, clip));
        });
        return list.Finish();
    }

    private static void Write(PListWriter list, Clip clip)
    {
        if (clip.Rate != Rate)
            throw Unfit(clip, $"it runs at {clip.Rate} frames a second instead of {Rate}");
        var (prefix, from, to) = Range(clip);
        list.Text("prefix", clip.Layers == 0 ? prefix : Clip.WithoutLayer(prefix));
        list.Number("fromIndex", from);
        list.Number("toIndex", to);
        list.Text("wrapMode", clip.Wrap.ToString());
        if (clip.Layers > 0)
            list.Number("layers", clip.Layers);
        if (clip.Events.Count > 0)
            list.Dict("triggers", () => WriteEvents(list, clip));
    }

    private static void WriteEvents(PListWriter list, Clip clip)
    {
        foreach (var e in clip.Events)
        {
            if (e.Frame < 0 || e.Frame >= clip.Frames.Count)
                throw Unfit(clip, $"its event {e.Text} is on frame {e.Frame} of {clip.Frames.Count}");
            list.Dict(e.Frame.ToString(CultureInfo.InvariantCulture), () =>
            {
                list.Text("eventInfo", e.Text);
                list.Number("eventInt", e.Number);
                list.Number("eventFloat", e.Value);
            });
        }
    }

    /// <summary>The list contains a prefix and a range of numbers, so the frames must be numbered without gaps, up or down.</summary>
    private static (string Prefix, int From, int To) Range(Clip clip)
    {
        if (clip.Frames.Count == 0)
            throw Unfit(clip, "it has no frames");
        var (prefix, from) = Split(clip, clip.Frames[0]);
        var (_, to) = Split(clip, clip.Frames[^1]);
        int step = Math.Sign(to - from);
        for (int i = 0; i < clip.Frames.Count; i++)
        {
            var expected = $"{prefix}{from + i * step:D4}";
            if (clip.Frames[i] != expected)
                throw Unfit(clip, $"its frame {i} is {clip.Frames[i]} instead of {expected}");
        }
        return (prefix, from, to);
    }

    private static (string Prefix, int Number) Split(Clip clip, string frame)
    {
        int digits = frame.Length;
        while (digits > 0 && char.IsAsciiDigit(frame[digits - 1]))
            digits--;
        if (digits > frame.Length - 4 || frame[digits] == '0')
            digits = frame.Length - 4; // longer numbers have no leading zeros: those belong to the prefix
        return digits >= 0 && int.TryParse(frame.AsSpan(digits), CultureInfo.InvariantCulture, out int number)
            ? (frame[..digits], number)
            : throw Unfit(clip, $"its frame {frame} does not end in a number of four digits");
    }

    private static InvalidOperationException Unfit(Clip clip, string why) => new($"The clip {clip.Name} can't be written: {why}.");
}
