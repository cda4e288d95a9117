using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>
/// How the boss of the Peripherals fights, as his document says. The cycles of an act take one entry after the other of each list;
/// the last one repeats.
/// </summary>
public class EnemyPeripheralBossConfiguration
{
    /// <summary>Seconds, before the first act and after the pauses before the others.</summary>
    public float transitionEndDuration;

    /// <summary>Seconds for each line that he says.</summary>
    public float dialogDuration;

    /// <summary>He says one of them when his shell is gone.</summary>
    public EnemyPeripheralBossDialogConfiguration[] randomDialogsTransition1 = [];

    /// <summary>He says one of them when his files are gone.</summary>
    public EnemyPeripheralBossDialogConfiguration[] randomDialogsTransition2 = [];

    public EnemyPeripheralBossStateConfiguration state1 = new();
    public EnemyPeripheralBossStateConfiguration state2 = new();
    public EnemyPeripheralBossBeamStateConfiguration state3 = new();

    /// <summary>A mistake is reported with the file and its line.</summary>
    public static EnemyPeripheralBossConfiguration Read(TextAsset document) => StrictJson.Read<EnemyPeripheralBossConfiguration>(document);
}

public class EnemyPeripheralBossDialogConfiguration
{
    /// <summary>Keys of texts, said one after the other.</summary>
    public string[] dialogSecuence = [];
}

/// <summary>An act in which he sends his staff.</summary>
public class EnemyPeripheralBossStateConfiguration
{
    public int[] minionsPerSpawn = [];
    public int[] crawlersPerSpawn = [];

    /// <summary>How often his minions may change places between two waves.</summary>
    public int formationSwapPerLoop;

    /// <summary>Seconds from wave to wave.</summary>
    public float[] loopTime = [];

    /// <summary>Seconds from one change of places to the next.</summary>
    public float[] formationTime = [];

    /// <summary>Seconds for which a change of places holds up everything else.</summary>
    public float[] swapFormationDuration = [];

    /// <summary>Seconds.</summary>
    public float[] cycleTime = [];

    public float health;
}

/// <summary>The act in which he signs with fire.</summary>
public class EnemyPeripheralBossBeamStateConfiguration
{
    public int[] beams = [];

    /// <summary>Seconds of a salvo.</summary>
    public float[] beamFireTime = [];

    // How fast the ends of the beams chase people, at the start and at the end of a salvo.
    public float[] beamMinSpeed = [];
    public float[] beamMaxSpeed = [];

    /// <summary>Seconds that he stands on a station.</summary>
    public float[] beamReloadTime = [];

    /// <summary>Seconds for which a beam is seen before it burns.</summary>
    public float[] beamHeatTime = [];

    /// <summary>Seconds from one volley to the next.</summary>
    public float[] blastReloadTime = [];

    /// <summary>Shots of a volley.</summary>
    public int[] blastAttacks = [];

    /// <summary>Seconds of a flight to or from a station.</summary>
    public float[] moveTime = [];

    public float health;

    /// <summary>With a smaller part of his health left, a salvo goes on until he falls.</summary>
    public float minHealthFactorToRechargeBeam;
}
