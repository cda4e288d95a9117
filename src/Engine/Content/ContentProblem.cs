namespace Quellmarch.Engine.Content;

/// <summary>A mistake in a content file. Object and field are empty if the mistake concerns the whole file.</summary>
/// <param name="Extending">The file that extends this one, and in which the mistake appears.</param>
public sealed record ContentProblem(string File, int Line, string Object, string Field, string Message, string Extending = "")
{
    public override string ToString() =>
        string.Join(": ", new[] { Line > 0 ? $"{File}({Line})" : File, Object, Field, Message }.Where(part => part.Length > 0))
        + (Extending.Length > 0 ? $" (in {Extending})" : "");
}
