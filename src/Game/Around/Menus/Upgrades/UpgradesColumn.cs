using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>One column of the tree, with a cell for each row.</summary>
[Requires(typeof(LayoutGroup))]
public sealed class UpgradesColumn : Component
{
    public Template gridElementTemplate = null!;

    private readonly List<SceneObject> gridElements = [];

    public void Init(int rows)
    {
        for (var i = 0; i < rows; i++) gridElements.Add(gridElementTemplate.Instantiate(Object));
    }

    public void AddObject(int row, SceneObject o) => o.Transform.SetParent(gridElements[row].Transform, keepWorld: false);

    public Vector2 GetRowPosition(int row)
    {
        var place = gridElements[row].Transform.Position;
        return new Vector2(place.X, place.Y);
    }

    public void Arrange() => Get<LayoutGroup>()!.Arrange();
}
