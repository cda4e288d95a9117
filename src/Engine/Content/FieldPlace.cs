namespace Quellmarch.Engine.Content;

/// <summary>Whose field is being read: for messages, and for the paths that begin in its tree. What is abstract may lack what it must have.</summary>
internal readonly record struct FieldPlace(string Object, string Field, TreeBuilder? Tree, SceneObject? Holder, bool IsAbstract = false)
{
    public FieldPlace In(string part) => this with { Field = Field.Length == 0 ? part : part[0] == '[' ? Field + part : $"{Field}.{part}" };

    /// <summary>What stands in one file may only go wrong in another that extends it: then both are named.</summary>
    public ContentProblem Problem(ContentNode node, string message)
    {
        var isOwn = Tree == null || Tree.Files.Contains(node.File);
        return new ContentProblem(node.File, node.Line, Object, Field, message, isOwn ? "" : Tree!.Files[0]);
    }
}
