namespace Quellmarch.Engine.Interface;

/// <summary>
/// Plays named states: windows that open and close, signs that pulse. A state that has ended leaves its properties alone.
/// Switching the object off forgets what was playing; the first state starts again when it is switched on.
/// </summary>
public sealed class StateAnimator : Component
{
    public List<AnimatorState> States = [];

    /// <summary>Plays as soon as the object is switched on; empty means none.</summary>
    public string FirstState = "";

    public float Speed = 1;

    /// <summary>Continues while the game is paused.</summary>
    public bool Unscaled;

    private readonly List<AnimatorLayer> layers = [];
    private readonly List<AnimatedObject> rests = [];

    /// <summary>A state that doesn't loop has reached its end.</summary>
    public Event<StateAnimator, string> Completed { get; } = new();

    /// <summary>How often it was switched off, and forgot what was playing.</summary>
    public int Interruptions { get; private set; }

    public int LayerCount => States.Count == 0 ? 0 : States.Max(s => s.Layer) + 1;

    public bool Has(string state) => Find(state) != null;

    /// <summary>
    /// Shows the state's first pose immediately. If the state is already playing, it continues,
    /// unless a starting point (0 to 1) is given.
    /// </summary>
    public void Play(string state, float? from = null)
    {
        var wanted = Find(state)
            ?? throw new ArgumentException($"{Object.Path} has no state \"{state}\". Known: {string.Join(", ", States.Select(s => s.Name))}");
        var layer = Layer(wanted.Layer);
        if (from == null && ReferenceEquals(layer.State, wanted) && !layer.IsFinished) return;
        layer.Play(wanted, (from ?? 0) * wanted.Length);
    }

    /// <summary>Moves forward immediately, and makes the calls on the way.</summary>
    public void Advance(float seconds)
    {
        for (var i = 0; i < layers.Count; i++) layers[i].Advance(seconds);
    }

    /// <summary>Stops and leaves everything as it is now.</summary>
    public void Stop()
    {
        foreach (var layer in layers) layer.Stop();
    }

    /// <summary>The state that is playing or has ended; empty when there is none.</summary>
    public string CurrentState(int layer = 0) => Layer(layer).State?.Name ?? "";

    /// <summary>0 at its start, 1 at its end.</summary>
    public float NormalizedTime(int layer = 0) => Layer(layer) is { State: { Length: > 0 } state } playing ? playing.Time / state.Length : 0;

    public bool IsPlaying(string state)
    {
        foreach (var layer in layers)
            if (layer.State?.Name == state && !layer.IsFinished) return true;
        return false;
    }

    internal AnimatedObject AtRest(SceneObject o)
    {
        foreach (var known in rests)
            if (ReferenceEquals(known.Object, o)) return known;
        var rest = new AnimatedObject(o);
        rests.Add(rest);
        return rest;
    }

    protected override void OnEnable()
    {
        if (FirstState != "" && layers.TrueForAll(l => l.State == null)) Play(FirstState);
    }

    protected override void OnAnimate() => Advance((Unscaled ? Time.UnscaledDelta : Time.Delta) * Speed);

    protected override void OnDisable()
    {
        if (Object.ActiveInScene) return;
        Interruptions++;
        Stop();
    }

    private AnimatorState? Find(string name)
    {
        foreach (var state in States)
            if (state.Name == name) return state;
        return null;
    }

    private AnimatorLayer Layer(int number)
    {
        foreach (var layer in layers)
            if (layer.Number == number) return layer;
        var added = new AnimatorLayer(this, number);
        layers.Add(added);
        return added;
    }
}
