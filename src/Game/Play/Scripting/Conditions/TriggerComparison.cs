namespace Quellmarch.Scripting;

/// <summary>Compares two of the stage's values.</summary>
public sealed class TriggerComparison : TriggerCondition
{
    // Values count as equal if they differ by less than this: a fraction of the larger one, or near 0 a few of the smallest possible steps.
    private const float SamePart = 0.000001f, SmallestSteps = 8 * float.Epsilon;

    public ContainerValueEngine a = new();
    public ComparisonType comparison;
    public ContainerValueEngine b = new();

    public override string ConditionName => a.container == null || b.container == null
        ? "Comparison(not configured)" : $"Is({a.key}).{comparison}Than({b.key})";

    public override bool Evaluate()
    {
        var (first, second) = (a.GetFloat(), b.GetFloat());
        return comparison switch
        {
            ComparisonType.Less => first < second,
            ComparisonType.LessOrEqual => first <= second,
            ComparisonType.Equal => Math.Abs(first - second) < Math.Max(SamePart * Math.Max(Math.Abs(first), Math.Abs(second)), SmallestSteps),
            ComparisonType.GreaterOrEqual => first >= second,
            _ => first > second,
        };
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("a", a.ContainsValue);
        context.Validated("b", b.ContainsValue);
    }

    public enum ComparisonType
    {
        Less,
        LessOrEqual,
        Equal,
        GreaterOrEqual,
        Greater,
    }
}
