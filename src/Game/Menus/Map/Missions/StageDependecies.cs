namespace Quellmarch.Menus;

/// <summary>What has to be won before a stage shows itself, and what before it opens.</summary>
public sealed class StageDependecies
{
    public string stageId = "";
    public List<string> dependencies = [];
    public List<string> lockedBy = [];
}
