using Quellmarch.Engine.Desktop;

namespace Quellmarch.Engine.Tests.Desktop;

public sealed class SoundDeviceTests
{
    [Fact]
    public void A_sound_is_read_although_the_working_folder_disappears_meanwhile()
    {
        var usual = Environment.CurrentDirectory;
        var lost = Directory.CreateTempSubdirectory("working-folder-").FullName; // as on a network drive
        Environment.CurrentDirectory = lost;
        try
        {
            Assert.Equal("shot.qoa", SoundDevice.ReadByName(Path.Combine(usual, "shot.qoa"), name =>
            {
                Directory.Delete(lost);
                return name;
            }));
        }
        finally
        {
            Environment.CurrentDirectory = usual;
        }
    }
}
