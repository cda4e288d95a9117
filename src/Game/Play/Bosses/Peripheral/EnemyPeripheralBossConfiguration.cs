using Quellmarch.Engine.Content;

namespace Quellmarch.Bosses;

/// <summary>
/// How the boss of the Peripherals fights, as defined in his document. Each cycle of a phase uses the next entry of each list, and the last
/// entry repeats.
/// </summary>
public sealed class EnemyPeripheralBossConfiguration
{
    /// <summary>Seconds before the first phase, and after the pauses before the others.</summary>
    public float transitionEndDuration;

    /// <summary>Seconds for each line that he says.</summary>
    public float dialogDuration;

    /// <summary>He says one of these when his shell is gone.</summary>
    public EnemyPeripheralBossDialogConfiguration[] randomDialogsTransition1 = [];

    /// <summary>He says one of these when his files are gone.</summary>
    public EnemyPeripheralBossDialogConfiguration[] randomDialogsTransition2 = [];

    /// <summary>He says one of them while he falls.</summary>
    public EnemyPeripheralBossDialogConfiguration[] lastWords = [];

    public EnemyPeripheralBossStateConfiguration state1 = new();
    public EnemyPeripheralBossStateConfiguration state2 = new();
    public EnemyPeripheralBossBeamStateConfiguration state3 = new();

    /// <summary>Mistakes are reported with file and line.</summary>
    public static EnemyPeripheralBossConfiguration Read(TextAsset document) => StrictJson.Read<EnemyPeripheralBossConfiguration>(document);
}

public sealed class EnemyPeripheralBossDialogConfiguration
{
    /// <summary>The keys of texts that are said one after the other.</summary>
    public string[] dialogSecuence = [];
}

/// <summary>A phase in which he sends his staff.</summary>
public sealed class EnemyPeripheralBossStateConfiguration
{
    public int[] minionsPerSpawn = [];
    public int[] crawlersPerSpawn = [];

    /// <summary>How often his minions can change places between two waves.</summary>
    public int formationSwapPerLoop;

    /// <summary>Seconds from one wave to the next.</summary>
    public float[] loopTime = [];

    /// <summary>Seconds from one change of places to the next.</summary>
    public float[] formationTime = [];

    /// <summary>How many seconds a change of places blocks everything else.</summary>
    public float[] swapFormationDuration = [];

    /// <summary>Seconds.</summary>
    public float[] cycleTime = [];

    public float health;
}

/// <summary>The phase in which he signs with fire.</summary>
public sealed class EnemyPeripheralBossBeamStateConfiguration
{
    public int[] beams = [];

    /// <summary>The duration of a salvo in seconds.</summary>
    public float[] beamFireTime = [];

    // How fast the ends of the beams chase units, at the beginning and end of a salvo.
    public float[] beamMinSpeed = [];
    public float[] beamMaxSpeed = [];

    /// <summary>How many seconds he stays on a station.</summary>
    public float[] beamReloadTime = [];

    /// <summary>How many seconds a beam is visible before it burns.</summary>
    public float[] beamHeatTime = [];

    /// <summary>Seconds from one volley to the next.</summary>
    public float[] blastReloadTime = [];

    /// <summary>The number of shots in a volley.</summary>
    public int[] blastAttacks = [];

    /// <summary>The duration of a flight to or from a station, in seconds.</summary>
    public float[] moveTime = [];

    public float health;

    /// <summary>When his share of health is below this, a salvo continues until he dies.</summary>
    public float minHealthFactorToRechargeBeam;
}
