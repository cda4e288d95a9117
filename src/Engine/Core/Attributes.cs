namespace Quellmarch.Engine;

/// <summary>A component's order in creation and in steps: lower numbers first, 0 by default.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int value) : Attribute
{
    public int Value { get; } = value;
}

/// <summary>A private field that content may set and copies take over.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>A public field that content must not set and copies don't take over.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotAuthoredAttribute : Attribute;

/// <summary>A field that returns to the value it had after <c>OnCreate</c> when its object goes back to a pool.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PerUseAttribute : Attribute;

/// <summary>
/// The member, or each member of the class, returns null or a living object, never a destroyed one. Only such results may be
/// tested with <c>is { } x</c>, <c>?.</c> and <c>??</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method | AttributeTargets.Property)]
public sealed class LivingAttribute : Attribute;
