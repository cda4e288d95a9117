namespace Quellmarch.Command;

/// <summary>Flashes the area in which something was selected or is being captured.</summary>
public class SelectionIndicatorViewScript : Component
{
    public float range;

    public virtual void Configure(float range) => this.range = range;

    public virtual void ShowRange(Vector2 centre) { }
}

/// <summary>Combines several indicators into one.</summary>
public sealed class MultipleSelectionIndicatorViewScript : SelectionIndicatorViewScript
{
    public List<SelectionIndicatorViewScript> indicators = [];

    public override void Configure(float range)
    {
        base.Configure(range);
        foreach (var indicator in indicators) indicator.Configure(range);
    }

    public override void ShowRange(Vector2 centre)
    {
        foreach (var indicator in indicators) indicator.ShowRange(centre);
    }
}
