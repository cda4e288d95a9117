namespace Quellmarch.Engine.Content;

/// <summary>The field that is being read, for messages and for paths, which start in its tree. Abstract entries may lack required values.</summary>
internal readonly record struct FieldPlace(string Object, string Field, TreeBuilder? Tree, SceneObject? Holder, bool IsAbstract = false)
{
    public FieldPlace In(string part) => this with { Field = Field.Length == 0 ? part : part[0] == '[' ? Field + part : $"{Field}.{part}" };

    /// <summary>A value in one file may only go wrong in a file that extends it. The message then names both.</summary>
    public ContentProblem Problem(ContentNode node, string message)
    {
        var isOwn = Tree == null || Tree.Files.Contains(node.File);
        return new ContentProblem(node.File, node.Line, Object, Field, message, isOwn ? "" : Tree!.Files[0]);
    }
}
