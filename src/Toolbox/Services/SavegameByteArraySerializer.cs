using System.Text;
using Quellmarch.Meta;

namespace Quellmarch.Toolbox;

/// <summary>The same text as UTF-8, for storage that uses bytes.</summary>
public sealed class SavegameByteArraySerializer
{
    private readonly SavegameJsonSerializer jsonSerializer = new();

    public byte[] ToByteArray(Savegame savegame) => Encoding.UTF8.GetBytes(jsonSerializer.ToJson(savegame));

    public void FromByteArray(byte[] bytes, Savegame savegame) => jsonSerializer.FromJson(Encoding.UTF8.GetString(bytes), savegame);
}
