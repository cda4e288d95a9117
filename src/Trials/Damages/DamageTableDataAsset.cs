
namespace Quellmarch.Developer;

/// <summary>What the damage table measures, and the reasons for its zeros and for unusual rates.</summary>
public sealed class DamageTableDataAsset : DataAsset
{
    /// <summary>For those whose templates are named for the code.</summary>
    public List<NameForReaders> names = [];

    public List<Template> enemies = [];
    public List<Template> towers = [];

    /// <summary>The enemy at whom attackers shoot while their shots are counted.</summary>
    public Template target = null!;

    public List<DamageReason> harmless = [];
    public List<DamageReason> rates = [];

    public string NameOf(Template template) => names.Find(name => name.of == template)?.name ?? template.Name;

    public sealed class NameForReaders
    {
        public Template of = null!;
        public string name = "";
    }
}
