using System.Numerics;

namespace Quellmarch.Presentation;

/// <summary>
/// Points on the pictures of a clip, as offsets from the unit's origin: on the ground and, as z, above it. They are for
/// the right side.
/// </summary>
public interface AnimationMetadata
{
    Vector3 GetOffset(string name, int frame);
}

/// <summary>One point, whatever is asked for.</summary>
public class AnimationMetadataSingle(Vector3 offset) : AnimationMetadata
{
    public Vector3 GetOffset(string name, int frame) => offset;
}

/// <summary>A point for each frame; none (0) beyond them.</summary>
public class AnimationMetadataPerFrame(Vector3[] offsets) : AnimationMetadata
{
    public Vector3 GetOffset(string name, int frame) => frame >= 0 && frame < offsets.Length ? offsets[frame] : Vector3.Zero;
}

/// <summary>Points by name; none (0) for other names.</summary>
public class AnimationMetadataDict(Dictionary<string, AnimationMetadata> metadatas) : AnimationMetadata
{
    public Vector3 GetOffset(string name, int frame) => metadatas.TryGetValue(name, out var named) ? named.GetOffset(name, frame) : Vector3.Zero;
}
