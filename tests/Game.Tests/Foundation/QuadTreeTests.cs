namespace Quellmarch.Game.Tests.Foundation;

public sealed class QuadTreeTests
{
    private readonly QuadTree<Marker> tree = new(marker => marker.Box, Box(0, 0, 100));

    private sealed class Marker(float x, float y, float size = 1)
    {
        public Bounds Box = QuadTreeTests.Box(x, y, size);
    }

    private static Bounds Box(float x, float y, float size) => new(new Vector3(x, y, 0), new Vector3(size, size, 0));

    private List<Marker> Candidates(Bounds area)
    {
        var found = new List<Marker>();
        Assert.False(tree.ProcessItems(area, marker =>
        {
            found.Add(marker);
            return false;
        }));
        var walked = new List<Marker>();
        foreach (var marker in tree.Enumerator(area)) walked.Add(marker);
        Assert.Equal(found, walked);
        return found;
    }

    [Fact]
    public void A_crowd_of_movers_is_always_found_where_it_is()
    {
        GameLoop.Reset(7);
        var markers = Enumerable.Range(0, 300).Select(_ => new Marker(Rng.Range(-49f, 49f), Rng.Range(-49f, 49f), Rng.Range(0f, 4f))).ToList();
        foreach (var marker in markers) tree.Add(marker);
        for (var step = 0; step < 200; step++)
        {
            foreach (var marker in markers)
            {
                marker.Box.Center += new Vector3(Rng.Range(-3f, 3f), Rng.Range(-3f, 3f), 0);
                tree.UpdateBounds(marker);
            }
            if (step % 4 == 0)
            {
                tree.Remove(markers[0]);
                markers.RemoveAt(0);
            }

            var area = Box(Rng.Range(-40f, 40f), Rng.Range(-40f, 40f), Rng.Range(1f, 60f));
            var inRoot = markers.Where(m => MathExtensionMethods.Contains(Box(0, 0, 100), m.Box));
            var touched = inRoot.Where(m => m.Box.Intersects(area)).ToHashSet();
            Assert.Equal(touched, tree.GetItems(area).ToHashSet());
            var candidates = Candidates(area);
            Assert.Equal(candidates.Count, candidates.Distinct().Count());
            Assert.Superset(touched, candidates.ToHashSet());
        }
    }

    [Fact]
    public void A_small_area_does_not_look_at_the_other_quarters()
    {
        Marker[] corners = [new(-30, 30), new(30, 30), new(-30, -30), new(30, -30), new(31, 31), new(32, 32), new(0, 20)];
        foreach (var marker in corners) tree.Add(marker);
        Assert.Equal([corners[6], corners[1], corners[4], corners[5]], Candidates(Box(20, 20, 5)));
    }

    [Fact]
    public void What_touches_the_edge_is_found_once_it_comes_in()
    {
        var marker = new Marker(49.5f, 0);
        tree.Add(marker);
        Assert.Empty(Candidates(Box(0, 0, 200)));
        marker.Box.Center = Vector3.Zero;
        tree.UpdateBounds(marker);
        Assert.Equal([marker], Candidates(Box(0, 0, 200)));
    }

    [Fact]
    public void Things_in_one_place_do_not_split_for_ever()
    {
        for (var i = 0; i < 50; i++) tree.Add(new Marker(10.01f, 10.01f, 0));
        Assert.Equal(50, Candidates(Box(10, 10, 1)).Count);
    }
}
