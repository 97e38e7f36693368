using RuvAzor.Host;

namespace TestBed;

/// <summary>A device with a real disk.</summary>
public sealed class FolderSystemData(PlayerFolder folder) : MemorySystemData
{
    public override string[] GetProfileFileNames() => folder.GetProfileFileNames();

    public override bool FileExists(string fileName) => folder.FileExists(fileName);

    public override Stream ReadFile(string fileName) => folder.ReadFile(fileName);

    public override Stream WriteFile(string fileName) => folder.WriteFile(fileName);

    public override void DeleteFile(string fileName) => folder.DeleteFile(fileName);

    public override void DeleteFolder(string folderName) => folder.DeleteFolder(folderName);
}
