namespace Quellmarch.Presentation;

/// <summary>One flat image of a cut-out figure. Every part is a quad.</summary>
public sealed class Part(string name, Vector2[] vertices, Vector2[] uvs, int[] triangles)
{
    public string name = name;

    /// <summary>In units, in the rest pose of the figure.</summary>
    public Vector2[] vertices = vertices;

    public Vector2[] uvs = uvs;
    public Color32 color = new(255, 255, 255, 255);
    public int[] triangles = triangles;

    public Part Clone() => new(name, [.. vertices], uvs, triangles) { color = color };
}
