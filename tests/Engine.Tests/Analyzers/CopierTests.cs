namespace Quellmarch.Engine.Tests.Analyzers;

public sealed class CopierTests
{
    private static readonly CopyMap map = new() { Stamp = -1 };

    [Fact]
    public void Values_records_and_lists_are_copied_deeply()
    {
        var from = new Everything
        {
            Number = 3, Text = "a", Mode = DayOfWeek.Friday,
            Damage = new Damage { Most = 7 }, Damages = [new Damage { Most = 8 }, new Poison { Most = 9, Seconds = 2 }],
            Shape = new Circle { Radius = 4 }, Names = ["x"], Grid = [[1, 2], [3]], Slots = [new Slot { Damage = new Damage { Most = 5 } }],
            Pair = new Pair<Damage> { First = new Damage { Most = 6 } },
        };
        from.SetHidden(11);

        var to = Copy(from);

        Assert.Equal((3, "a", DayOfWeek.Friday, 11), (to.Number, to.Text, to.Mode, to.Hidden));
        Assert.Equal(7, to.Damage.Most);
        Assert.Equal([8, 9], to.Damages.Select(d => d.Most));
        Assert.Equal(2, Assert.IsType<Poison>(to.Damages[1]).Seconds);
        Assert.Equal(4, Assert.IsType<Circle>(to.Shape).Radius);
        Assert.Equal([[1, 2], [3]], to.Grid);
        Assert.Equal(5, to.Slots[0].Damage.Most);
        Assert.Equal(6, to.Pair.First!.Most);
        foreach (var (a, b) in new (object, object)[]
        {
            (from.Damage, to.Damage), (from.Damages, to.Damages), (from.Damages[0], to.Damages[0]), (from.Shape, to.Shape),
            (from.Names, to.Names), (from.Grid[0], to.Grid[0]), (from.Slots[0].Damage, to.Slots[0].Damage), (from.Pair.First, to.Pair.First),
        })
            Assert.NotSame(a, b);
    }

    [Fact]
    public void What_the_constructor_made_is_filled_and_its_private_parts_start_over()
    {
        var from = new Holder();
        from.Timer.Total = 5;
        from.Timer.Run();
        from.List.Add(3);

        var to = new Holder();
        var (timer, list) = (to.Timer, to.List);
        Copiers.Of(typeof(Holder)).Copy(from, to, map);

        Assert.Same(timer, to.Timer);
        Assert.Same(list, to.List);
        Assert.Equal((5, 0), (to.Timer.Total, to.Timer.Spent));
        Assert.Equal([3], to.List);
    }

    [Fact]
    public void Assets_and_services_are_shared_or_left_alone()
    {
        var from = new Users { Picture = new Picture { Width = 3 }, Settings = new Names(), Offered = new Names(), Done = () => { }, Skipped = 4 };
        from.Own.Count = 5;

        var to = Copy(from);

        Assert.Same(from.Picture, to.Picture);
        Assert.Same(from.Settings, to.Settings);
        Assert.Same(from.Offered, to.Offered);
        Assert.Null(to.Done);
        Assert.Equal((0, 0), (to.Skipped, to.Own.Count));
    }

    [Fact]
    public void A_record_that_leads_back_to_itself_is_named()
    {
        var ring = new Ring();
        ring.Next = ring;
        var error = Assert.Throws<InvalidOperationException>(() => Copy(new RingHolder { Ring = ring }));
        Assert.Contains(nameof(Ring), error.Message);
    }

    private static T Copy<T>(T from) where T : notnull
    {
        var copier = Copiers.Of(typeof(T));
        var to = (T)copier.Make();
        copier.Copy(from, to, map);
        return to;
    }

    internal class Base<T> : Component
    {
        [Authored] private T? hidden;

        public T? Hidden => hidden;

        public void SetHidden(T value) => hidden = value;
    }

    internal sealed class Everything : Base<int>
    {
        public int Number;
        public string Text = "";
        public DayOfWeek Mode;
        public Damage Damage = new();
        public List<Damage> Damages = [];
        public IShape Shape = null!;
        public string[] Names = [];
        public List<List<int>> Grid = [];
        public List<Slot> Slots = [];
        public Pair<Damage> Pair = new();
    }

    internal class Damage
    {
        public int Most;
    }

    internal sealed class Poison : Damage
    {
        public float Seconds;
    }

    internal interface IShape;

    internal sealed class Circle : IShape
    {
        public float Radius;
    }

    internal struct Slot
    {
        public Damage Damage;
    }

    internal sealed class Pair<T>
    {
        public T? First;
    }

    internal sealed class Holder : Component
    {
        public readonly Timer Timer = new();
        public List<int> List = [];
    }

    internal sealed class Timer
    {
        public int Total;

        public int Spent { get; private set; }

        public void Run() => Spent++;
    }

    internal sealed class Users : Component
    {
        public Picture? Picture;
        public Names? Settings;
        public INamed? Offered;
        public Action? Done;
        public Service Own = new();
        [NotAuthored] public int Skipped;
    }

    internal sealed class Picture : IAsset
    {
        public string Name => "picture";

        public int Width;
    }

    internal interface INamed;

    internal sealed class Names : DataAsset, INamed;

    internal sealed class Service
    {
        public int Count { get; set; }
    }

    internal sealed class RingHolder : Component
    {
        public Ring? Ring;
    }

    internal sealed class Ring
    {
        public Ring? Next;
    }
}
