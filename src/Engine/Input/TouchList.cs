using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>The fingers in this frame, or the mouse instead of them.</summary>
internal sealed class TouchList
{
    private const double TapSeconds = 0.3;
    private const float TapDistance = 12;

    private readonly Vector2[] last = new Vector2[InputFeed.MaxFingers];
    private readonly int[] taps = new int[InputFeed.MaxFingers];
    private Vector2 tapPlace;
    private double tapTime = double.NegativeInfinity;
    private int tapCount;

    public List<Touch> Touches { get; } = new(InputFeed.MaxFingers);

    public bool HasFingers { get; private set; }

    public void Update(Vector2 pointer, Vector2[] fingers)
    {
        Touches.Clear();
        for (var i = 0; i < fingers.Length && (Input.Multitouch || Touches.Count == 0); i++) Add(i, InputState.Button(InputState.FirstFinger + i), fingers[i]);
        HasFingers = Touches.Count > 0;
        if (!HasFingers) Add(0, InputState.Button((int)Key.Mouse0), pointer);
    }

    public void Clear()
    {
        Touches.Clear();
        HasFingers = false;
        tapTime = double.NegativeInfinity;
    }

    private void Add(int id, ButtonState button, Vector2 place)
    {
        if (!button.Held && !button.Released) return;
        if (button.Pressed)
        {
            last[id] = place;
            taps[id] = CountTap(place);
        }

        var delta = place - last[id];
        last[id] = place;
        var phase = button.Pressed ? TouchPhase.Began
            : button.Released ? TouchPhase.Ended
            : delta == Vector2.Zero ? TouchPhase.Stationary
            : TouchPhase.Moved;
        Touches.Add(new Touch(id, place, delta, phase, taps[id]));
    }

    private int CountTap(Vector2 place)
    {
        var follows = Time.RealTime - tapTime <= TapSeconds && Vector2.Distance(place, tapPlace) <= TapDistance;
        tapCount = follows ? tapCount + 1 : 1;
        (tapPlace, tapTime) = (place, Time.RealTime);
        return tapCount;
    }
}
