namespace Quellmarch.Foundation;

/// <summary>
/// Constants for the whole game, and the geometry of the tilted battlefield. The ground is seen at an angle, so a circle of radius r
/// is drawn as an ellipse r wide and 0.75 r high. Every distance and range is calculated here.
/// </summary>
public static partial class Utils
{
    /// <summary>The vertical scale of the tilted view.</summary>
    public const float RANGE_MULTIPLIER = 0.75f;

    /// <summary>Tilts a flat circle so that it appears as the 0.75 ellipse.</summary>
    public static readonly Quaternion RANGE_QUATERNION = Quaternion.CreateFromAxisAngle(-Vector3.UnitX, MathF.Acos(RANGE_MULTIPLIER));
    public static readonly Vector3 RANGE_VECTOR_UP = Vector3.Transform(Vector3.UnitZ, RANGE_QUATERNION);

    public const float FRAMES_PER_SECOND = 30;
    public const float FRAMES_TO_SECONDS = 1 / FRAMES_PER_SECOND;

    /// <summary>Multiplied by a range, this is the scale of the range indicator's sprite.</summary>
    public const float RANGE_TO_RANGE_INDICATOR_SCALE = 1f / 161;

    public static readonly Color ENERGY_COLOR = Color.White;
    public static readonly Color ENERGY_COLLECT_COLOR = Color.FromHex(0x79F27E);
    public static readonly Color ENERGY_SPEND_COLOR = Color.FromHex(0xFF0000);
    public static readonly Color BUTTON_COST_ENABLED_COLOR = Color.FromHex(0x7EFA31);
    public static readonly Color BUTTON_COST_DISABLED_COLOR = Color.FromHex(0xFFBCB2);

    // In seconds.
    public const float HUD_HIDE_DURATION = 0.15f;
    public const float HUD_SHOW_DURATION = 0.5f;
    public const float DEFAULT_CINEMATIC_FADE_TIME = 1;
    public const float RATE_MODIFIER_TIME = 0.1f;
    public const float RATE_DAMAGE_TIME = 0.1f;
    public const float RATE_HEAL_TIME = 0.1f;
    /// <summary>The seconds between two target searches. The debug panel changes it; components copy it when they are created.</summary>
    public static float RATE_FIND_TARGETS_TIME;
    public const float RATE_FIND_AREADAMAGE_TARGETS_TIME = 0.5f;
    public const float RATE_LOSE_TARGET_TIME = 0.25f;
    public const float RATE_CHASE_TARGETS_TIME = 1;
    public const float RATE_SPAWN_PARTICLES_DEFAULT_TIME = 0.3f;
    public const float RATE_DAMAGE_PARTICLES_TIME = 0.1f;
    public const float RATE_HEALTH_DAMAGE_FEEDBACK = 0.5f;

    /// <summary>Added to a squad's attack range while it chases a priority target. The debug panel changes it.</summary>
    public static float PRIORITY_TARGET_CHASE_RANGE_INCREMENT;

    /// <summary>Units and points at this height or above are in the air.</summary>
    public const float FLYING_UNITS_HEIGHT = 40;

    public const float EPSILON_ANGLE = 0.01f;
    public const float EPSILON_DISTANCE = 0.01f;
    public const float EPSILON_HEALTH = 0.01f;

    public static readonly Bounds PARTICLES_DEFAULT_VISIBLE_BOUNDS = new(Vector3.Zero, new Vector3(40, 40, 0));
    public const int PARTICLE_SPAWNER_MAX_PER_FRAME = 5;

    public const int NO_PATH = -1;
    public const int NO_SUBPATH = -1;
    public const string? NO_PATROL_ZONE = null;

    /// <summary>The number of levels in the price table of a tower special.</summary>
    public const int UPGRADES_MAX_VALUES = 5;

    public static readonly Vector2 LeftDirection = -Vector2.UnitX;
    public static readonly Vector2 RightDirection = Vector2.UnitX;

    static Utils()
    {
        Reset();
        GameLoop.OnReset(Reset);
    }

    public static bool EqualsWithEpsilon(float a, float b, float epsilon) => Math.Abs(b - a) < epsilon;

    /// <summary>Returns true with this probability: 0 is never, 1 is always.</summary>
    public static bool RandomWithPercentage(float percentage) => percentage >= 1 || Rng.Value < percentage;

    private static void Reset()
    {
        RATE_FIND_TARGETS_TIME = 0.5f;
        PRIORITY_TARGET_CHASE_RANGE_INCREMENT = 50;
    }
}
