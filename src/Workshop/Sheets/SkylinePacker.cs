namespace Quellmarch.Workshop.Sheets;

/// <summary>
/// Packs rectangles into a strip of fixed width, each as low as possible. The skyline is the upper outline of everything already
/// placed. If the rectangles are sorted by height, hardly any space is wasted.
/// </summary>
internal sealed class SkylinePacker(int width, int maxHeight)
{
    private readonly record struct Step(int X, int Y, int Width);

    private readonly List<Step> skyline = [new Step(0, 0, width)];

    public int Height { get; private set; }

    /// <summary>False when there is no room left for the rectangle.</summary>
    public bool TryPlace(int w, int h, out int x, out int y)
    {
        int best = -1, bestTop = int.MaxValue, bestWidth = int.MaxValue;
        x = y = 0;
        for (int i = 0; i < skyline.Count; i++)
        {
            int floor = FloorAt(i, w);
            if (floor < 0 || floor + h > maxHeight)
                continue;
            if (floor + h < bestTop || (floor + h == bestTop && skyline[i].Width < bestWidth))
                (best, bestTop, bestWidth, x, y) = (i, floor + h, skyline[i].Width, skyline[i].X, floor);
        }
        if (best < 0)
            return false;
        Raise(best, new Step(x, bestTop, w));
        Height = Math.Max(Height, bestTop);
        return true;
    }

    /// <summary>The height for a rectangle that begins at this step, or -1 if it would stick out.</summary>
    private int FloorAt(int index, int w)
    {
        if (skyline[index].X + w > width)
            return -1;
        int floor = 0;
        for (int rest = w; rest > 0; index++)
        {
            floor = Math.Max(floor, skyline[index].Y);
            rest -= skyline[index].Width;
        }
        return floor;
    }

    private void Raise(int index, Step step)
    {
        skyline.Insert(index, step);
        int end = step.X + step.Width;
        int next = index + 1;
        while (next < skyline.Count && skyline[next].X < end)
        {
            var covered = skyline[next];
            skyline.RemoveAt(next);
            if (covered.X + covered.Width > end)
                skyline.Insert(next++, new Step(end, covered.Y, covered.X + covered.Width - end));
        }
        for (int i = Math.Max(0, index - 1); i < skyline.Count - 1 && i <= index + 1;)
        {
            if (skyline[i].Y == skyline[i + 1].Y)
            {
                skyline[i] = skyline[i] with { Width = skyline[i].Width + skyline[i + 1].Width };
                skyline.RemoveAt(i + 1);
            }
            else
                i++;
        }
    }
}
