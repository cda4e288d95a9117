
namespace Quellmarch.Developer;

/// <summary>Something that battles ask of the player's squads.</summary>
public sealed class Job
{
    public string name = "";
    public JobKind kind;

    /// <summary>They come in turn until there are as many as <see cref="count"/>.</summary>
    public List<Template> enemies = [];
    public int count = 1;
}

public enum JobKind
{
    /// <summary>To beat enemies, together with a squad of rangers. For each that falls, another one comes.</summary>
    Beat,

    /// <summary>To hurt something that doesn't defend itself and never falls.</summary>
    Hurt,

    /// <summary>To stay alive among enemies that never fall.</summary>
    HoldOut,

    /// <summary>To keep a squad of rangers alive among enemies that never fall.</summary>
    Protect,
}
