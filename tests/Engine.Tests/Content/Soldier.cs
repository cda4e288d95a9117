using System.Numerics;
using Quellmarch.Engine.Content;

namespace Quellmarch.Engine.Tests.Content;

// The classes that these tests use in their content.

public sealed class Soldier : Component
{
    public int hits = 10;
    public float Speed;
    public string label = "";
    public bool brave;
    public DayOfWeek day;
    public Reach reach;
    public Vector2 foot;
    public Vector3? aim;
    public Bounds body;
    public Color color;
    public Curve? recoil;
    public Damage damage = new() { least = 1, most = 2 };
    public List<Damage> extra = null!;
    public List<List<int>> grid = [];
    public IEffect? effect;
    public SceneObject? model;
    public Weapon? weapon;
    public List<Weapon> weapons = [];
    public Template? bullet;
    [Carries(typeof(Weapon))] public List<Template> arms = [];
    public Rank? rank;
    public INamed? named;
    public MethodReference? onHit;
    [Authored] private int _secret;
    [NameOf("clip")] public string clip = "";

    public int Secret => _secret;
}

[Flags]
public enum Reach { None = 0, Ground = 1, Air = 2 }

public sealed class Damage
{
    public int least, most;
}

public interface IEffect;

public sealed class Burn : IEffect
{
    public float seconds;
}

public interface INamed;

public sealed class Rank : DataAsset, INamed
{
    public int stars;
    public Rank? next;

    public bool Ready { get; private set; }

    protected override void OnLoaded() => Ready = true;
}

public sealed class Weapon : Component, INamed
{
    public int shots;
    public int id;

    public bool Jammed { get; set; }

    public void Fire(int count) => shots += count;

    public bool IsEmpty() => shots == 0;

    public static bool IsQuiet(string place) => place == "library";
}

public static class WeaponCare
{
    extension(Weapon weapon)
    {
        public void Unload() => weapon.shots = 0;

        public void Number(int id) => weapon.id = id;
    }
}

public sealed class Demanding : Component
{
    public Weapon weapon;
    public Damage damage = new();
    [NotAuthored] public Weapon found = null!;
}

public sealed class Faulty : Component
{
    public Faulty() => throw new InvalidOperationException("no luck");
}

public sealed class Misfire : IEffect
{
    public int count;

    public Misfire() => throw new InvalidOperationException("no luck");
}

[Requires(typeof(Weapon))]
public sealed class Gunner : Component;
