namespace Quellmarch.Controls;

/// <summary>The fingers that hold the view, in the order in which they touched it.</summary>
internal sealed class ViewGrip
{
    private readonly (int Finger, Vector2 Place)[] held = new (int, Vector2)[InputFeed.MaxFingers];

    public int Count { get; private set; }

    /// <summary>The distance between the first two fingers on the screen; never 0.</summary>
    public float Spread => Math.Max(Vector2.Distance(held[0].Place, held[1].Place), 1);

    public void Take(int finger, Vector2 place)
    {
        Release(finger);
        if (Count < held.Length) held[Count++] = (finger, place);
    }

    /// <summary>How far the finger has moved since the last call.</summary>
    public Vector2 Move(int finger, Vector2 place)
    {
        var i = Find(finger);
        if (i < 0) return default;
        var way = place - held[i].Place;
        held[i].Place = place;
        return way;
    }

    public void Release(int finger)
    {
        var i = Find(finger);
        if (i < 0) return;
        Count--;
        for (; i < Count; i++) held[i] = held[i + 1];
    }

    private int Find(int finger)
    {
        for (var i = 0; i < Count; i++)
            if (held[i].Finger == finger) return i;
        return -1;
    }
}
