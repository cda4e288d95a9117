using System.Reflection;

namespace Quellmarch.Engine;

internal enum StepKind { Physics, Frame, Animate, Late, Settled, End }

/// <summary>The engine's information about a component class, collected once.</summary>
internal sealed class ComponentType
{
    public const int StepKinds = 6;

    private static readonly string[] stepNames =
        ["OnPhysicsStep", "OnFrame", "OnAnimate", "OnLateFrame", "OnFrameSettled", "OnFrameEnd"];

    private static readonly Dictionary<Type, ComponentType> byType = [];

    public readonly Type Type;
    public readonly Copier Copier;
    public readonly int Order;
    public readonly bool HasStart;

    // Most components have none of these, and pooled objects are switched on and off all the time.
    public readonly bool HasEnable, HasDisable, HasLiveHooks;

    /// <summary>The kinds of steps that the class overrides.</summary>
    public readonly StepKind[] Steps;

    private ComponentType(Type type)
    {
        Type = type;
        Copier = Copiers.Of(type);
        Order = type.GetCustomAttribute<OrderAttribute>(inherit: true)?.Value ?? 0;
        HasStart = Overrides(type, "OnStart");
        HasEnable = Overrides(type, "OnEnable");
        HasDisable = Overrides(type, "OnDisable");
        HasLiveHooks = Overrides(type, nameof(Component.WentLive)) || Overrides(type, nameof(Component.WentDown));
        Steps = [.. Enum.GetValues<StepKind>().Where(kind => Overrides(type, stepNames[(int)kind]))];
    }

    public static ComponentType Of(Type type)
    {
        if (byType.TryGetValue(type, out var known)) return known;
        if (type.IsAbstract || !typeof(Component).IsAssignableFrom(type)) throw new ArgumentException($"{type.Name} is no component that can be made");
        return byType[type] = new ComponentType(type);
    }

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
