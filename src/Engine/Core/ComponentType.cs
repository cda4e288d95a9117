using System.Reflection;

namespace Quellmarch.Engine;

internal enum StepKind { Physics, Frame, Animate, Late, Settled, End }

/// <summary>What the engine knows of a component class, found out once.</summary>
internal sealed class ComponentType
{
    public const int StepKinds = 6;

    private static readonly string[] StepNames =
        ["OnPhysicsStep", "OnFrame", "OnAnimate", "OnLateFrame", "OnFrameSettled", "OnFrameEnd"];

    private static readonly Dictionary<Type, ComponentType> Known = [];

    public readonly Type Type;
    public readonly Copier Copier;
    public readonly int Order;
    public readonly bool HasStart;
    public readonly bool HasAnyStep;
    private readonly int steps;

    private ComponentType(Type type)
    {
        Type = type;
        Copier = Copiers.Of(type);
        Order = type.GetCustomAttribute<OrderAttribute>(inherit: true)?.Value ?? 0;
        HasStart = Overrides(type, "OnStart");
        for (var i = 0; i < StepKinds; i++)
            if (Overrides(type, StepNames[i])) steps |= 1 << i;
        HasAnyStep = steps != 0;
    }

    public bool Has(StepKind kind) => (steps & 1 << (int)kind) != 0;

    public static ComponentType Of(Type type)
    {
        if (Known.TryGetValue(type, out var known)) return known;
        if (type.IsAbstract || !typeof(Component).IsAssignableFrom(type))
            throw new ArgumentException($"{type.Name} is no component that can be made");
        return Known[type] = new ComponentType(type);
    }

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
