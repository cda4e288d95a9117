namespace Quellmarch.Units;

/// <summary>
/// Knows which types of actions use their passive step. The others aren't called, which saves thirty calls per second for each unit.
/// </summary>
internal static class PassiveActions
{
    private static readonly Dictionary<Type, bool> known = [];

    public static bool Contains(ActionBehaviour action)
    {
        var type = action.GetType();
        if (!known.TryGetValue(type, out var isPassive))
            known[type] = isPassive = type.GetMethod(nameof(ActionBehaviour.RunPassive))!.DeclaringType != typeof(ActionBehaviour);
        return isPassive;
    }
}
