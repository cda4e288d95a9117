namespace Quellmarch.Menus;

/// <summary>The stages that have to be completed before this one is shown, and before it is unlocked.</summary>
public sealed class StageDependecies
{
    public string stageId = "";
    public List<string> dependencies = [];
    public List<string> lockedBy = [];
}
