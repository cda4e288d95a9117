namespace Quellmarch.Scripting;

/// <summary>
/// The names that events, conditions and actions use in their descriptions. A missing or destroyed object gets the alternative text.
/// </summary>
internal static class Labels
{
    public static string Of(SceneObject? o, string missing = "") => o == null ? missing : o.Name;

    public static string Of(Component? component, string missing = "") => component == null ? missing : component.Object.Name;

    public static string Of(Transform? transform, string missing = "") => transform == null ? missing : transform.Object.Name;
}
