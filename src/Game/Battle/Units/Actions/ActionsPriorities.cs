namespace Quellmarch.Units;

/// <summary>The priority of each action; lower numbers are more important. Classes without a number use that of their nearest base class.</summary>
public static class ActionsPriorities
{
    // Abilities use these keys instead of their class name, which places them between the fixed priorities.
    public const string PRIORITY_KEY_POST_DISABLE_1 = "PRIORITY_KEY_POST_DISABLE_1";
    public const string PRIORITY_KEY_PRE_SPECIAL_ATTACK_1 = "PRIORITY_KEY_PRE_SPECIAL_ATTACK_1";
    public const string PRIORITY_KEY_SPECIAL_ATTACK_1 = "PRIORITY_KEY_SPECIAL_ATTACK_1";
    public const string PRIORITY_KEY_SPECIAL_ATTACK_2 = "PRIORITY_KEY_SPECIAL_ATTACK_2";
    public const string PRIORITY_KEY_POST_SPECIAL_ATTACKS = "PRIORITY_KEY_POST_SPECIAL_ATTACKS";
    public const string PRIORITY_KEY_PRE_ATTACK_0 = "PRE_ATTACK_SKILL_0";
    public const string PRIORITY_KEY_PRE_ATTACK_1 = "PRE_ATTACK_SKILL_1";
    public const string PRIORITY_KEY_PRE_ATTACK_2 = "PRE_ATTACK_SKILL_2";
    public const string PRIORITY_KEY_POST_ATTACK_1 = "PRIORITY_KEY_POST_ATTACK_1";
    public const string PRIORITY_KEY_POST_CHASE = "PRIORITY_KEY_POST_CHASE";

    private static readonly IActionsPrioritiesProvider[] providers = [new ActionsPrioritiesProvider()];
    private static Dictionary<string, int>? actionPriorities;

    /// <summary>Fills the table once.</summary>
    public static void Init() => GetTable();

    public static int GetPriorityById(string priorityKey) => GetTable().TryGetValue(priorityKey, out var priority) ? priority
        : throw new KeyNotFoundException(
            $"The action {priorityKey} has no priority: override {nameof(ActionBehaviour.GetActionPriorityKey)} in it, or list it in {nameof(ActionsPrioritiesProvider)}");

    public static void ResolvePriorityByType(Type type)
    {
        var table = GetTable();
        if (table.ContainsKey(type.Name)) return;
        for (var ancestor = type.BaseType; ancestor != null; ancestor = ancestor.BaseType)
        {
            if (!table.TryGetValue(ancestor.Name, out var priority)) continue;
            table.Add(type.Name, priority);
            return;
        }
    }

    private static Dictionary<string, int> GetTable()
    {
        if (actionPriorities != null) return actionPriorities;
        actionPriorities = [];
        foreach (var provider in providers)
            foreach (var (key, priority) in provider.GetPriorities()) actionPriorities[key] = priority;
        return actionPriorities;
    }
}
