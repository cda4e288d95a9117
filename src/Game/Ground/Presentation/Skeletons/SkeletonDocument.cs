using System.Text.Json;

namespace Quellmarch.Presentation;

/// <summary>A figure as the workshop writes it: in pixels, y down.</summary>
public sealed class SkeletonDocument
{
    private static readonly JsonSerializerOptions withFields = new() { IncludeFields = true };

    public float? partScaleCompensation;
    public List<PartEntry> parts = [];
    public List<AnimationEntry> animations = [];

    public static SkeletonDocument Parse(string json) =>
        JsonSerializer.Deserialize<SkeletonDocument>(json, withFields) ?? throw new JsonException("The skeleton is empty.");

    public string Write() => JsonSerializer.Serialize(this, withFields);

    public sealed class PartEntry
    {
        public string name = "";
        public float offsetX, offsetY;
    }

    public sealed class AnimationEntry
    {
        public string name = "";
        public bool loops;

        /// <summary>The animation that follows this one.</summary>
        public string next = "";

        public List<FrameEntry> frames = [];
    }

    public sealed class FrameEntry
    {
        public float duration;
        public List<PlacementEntry> parts = [];
        public List<string> events = [];
        public List<AttachPointEntry> attachPoints = [];
    }

    public sealed class PlacementEntry
    {
        public string name = "";

        /// <summary>a, b, c, d, tx, ty: x' = a·x + c·y + tx, y' = b·x + d·y + ty.</summary>
        public float[] matrix = [1, 0, 0, 1, 0, 0];

        public float alpha = 1;
    }

    public sealed class AttachPointEntry
    {
        public string name = "";
        public float[] matrix = [1, 0, 0, 1, 0, 0];
        public int index;
    }
}
