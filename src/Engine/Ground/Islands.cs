namespace Quellmarch.Engine.Ground;

/// <summary>Numbers the connected pieces of ground for one area mask: only places with the same number can reach each other.</summary>
internal sealed class Islands(GroundMesh mesh, int mask)
{
    private readonly List<int> _open = [];
    private int[] _number = [];
    private int _version = -1;

    public int Mask => mask;

    public int Of(int triangle) => _number[triangle];

    public void Update(int version)
    {
        if (_version == version)
            return;
        _version = version;
        if (_number.Length < mesh.TriangleCount)
            _number = new int[mesh.Area.Length];
        Array.Clear(_number, 0, mesh.TriangleCount);
        var count = 0;
        for (var start = 0; start < mesh.TriangleCount; start++)
        {
            if (_number[start] == 0 && (mesh.Area[start] & mask) != 0)
                Number(start, ++count);
        }
    }

    private void Number(int start, int number)
    {
        _open.Clear();
        _open.Add(start);
        _number[start] = number;
        for (var i = 0; i < _open.Count; i++)
        {
            var first = 3 * _open[i];
            for (var edge = first; edge < first + 3; edge++)
            {
                var next = mesh.Neighbour[edge];
                if (next < 0 || _number[next] != 0 || (mesh.Area[next] & mask) == 0)
                    continue;
                _number[next] = number;
                _open.Add(next);
            }
        }
    }
}
