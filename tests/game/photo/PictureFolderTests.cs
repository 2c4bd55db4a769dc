using Engine.Rendering;
using Vorneth.Plugins;

namespace Game.Tests.Photo;

public sealed class PictureFolderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mewkin").FullName;
    readonly string before = ImageUtility.PictureFolder;

    public void Dispose()
    {
        ImageUtility.PictureFolder = before;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task A_picture_comes_into_a_folder_that_was_missing_and_stays_where_it_was_when_that_fails()
    {
        var picture = Path.Combine(folder, "cat.jpg");
        File.Move(await PhotoUI.ConcealImage(), picture);
        var pattern = File.ReadAllBytes(picture);
        // A file stands where the folder should be.
        ImageUtility.PictureFolder = picture;
        await Assert.ThrowsAsync<IOException>(() => ImageUtility.RegisterFileToPhotoLibraryAsync(picture, deleteFile: false));
        Assert.Equal([picture], Directory.GetFileSystemEntries(folder));

        ImageUtility.PictureFolder = Path.Combine(folder, "Pictures", "Mewkin");
        var saved = await ImageUtility.RegisterFileToPhotoLibraryAsync(picture, deleteFile: true);
        Assert.Equal(pattern, File.ReadAllBytes(saved.FilePath));
        Assert.Equal([128, 255, 255, 255], ImageFile.Load(saved.FilePath).Pixels[((100 * 128 + 32) * 4)..][..4]);
        Assert.Equal([saved.FilePath], Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
    }
}
