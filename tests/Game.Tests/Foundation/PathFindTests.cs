using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Foundation;

public sealed class PathFindTests
{
    private sealed record Node(string Name) : PathFind.IHasNeighbours<Node>
    {
        public readonly Dictionary<Node, double> Steps = [];
        public IEnumerable<Node> Neighbours => Steps.Keys;
        public bool Equals(Node? other) => ReferenceEquals(this, other);
        public override int GetHashCode() => Name.GetHashCode();
    }

    [Fact]
    public void The_cheapest_way_wins_over_the_direct_one()
    {
        Node start = new("start"), middle = new("middle"), end = new("end"), island = new("island");
        start.Steps[end] = 10;
        start.Steps[middle] = 3;
        middle.Steps[end] = 3;
        var path = PathFind.FindPath(start, end, (a, b) => a.Steps[b], _ => 0);
        Assert.Equal([end, middle, start], path!);
        Assert.Equal(6, path!.TotalCost);
        Assert.Null(PathFind.FindPath(start, island, (a, b) => a.Steps[b], _ => 0));
    }
}
