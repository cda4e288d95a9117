namespace Quellmarch.Units;

/// <summary>Knows which kinds of actions do something in their passive step; the others needn't be asked, thirty times a second and unit.</summary>
internal static class PassiveActions
{
    private static readonly Dictionary<Type, bool> Known = [];

    public static bool Contains(ActionBehaviour action)
    {
        var type = action.GetType();
        if (!Known.TryGetValue(type, out var isPassive))
            Known[type] = isPassive = type.GetMethod(nameof(ActionBehaviour.RunPassive))!.DeclaringType != typeof(ActionBehaviour);
        return isPassive;
    }
}
