using System.Globalization;
using LibCore.Files;
using LibCore.Running;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>
/// The profile's file: the length of a text and the text, one file for every build of the game. A newer build goes on from the newest file
/// that it can read, or from an older build's when that was played since.
/// </summary>
public static partial class ProfileSerialization
{
    private const int LOWEST_VERSION = 125;
    private const string LegacyFileName = "profile.data";

    /// <summary>The first copy of a profile that could not be played.</summary>
    private static readonly PerGame<string?> Damaged = new(() => null);

    private static readonly PerGame<string?> Replaced = new(() => null);

    /// <summary>The file that the profile was read from; after an update it is that of an older build.</summary>
    private static readonly PerGame<string?> Source = new(() => null);

    /// <summary>The copy of a profile that could not be played, when the player had to begin anew because of it.</summary>
    public static string? DamagedProfile => Replaced.Value;

    private static int CurrentVersion => Server.S.SystemData.BuildVersion;

    /// <summary>Ends when the profile is safe on the disk.</summary>
    public static Task SaveLocal(byte[] text) => WriteAsync(MakeFileName(CurrentVersion), ToFile(text));

    /// <summary>None when there is none that can be played.</summary>
    /// <exception cref="IOException">There is one, but it can't be opened now. Beginning anew would overwrite it.</exception>
    public static SLocalDataStorage? LoadFromDisk()
    {
        SLocalDataStorage? found = null;
        try
        {
            int[] disabled = StaticData.S.Settings.DisabledProfileVersions;
            for (int version = CurrentVersion; version >= LOWEST_VERSION; version--)
            {
                string fileName = MakeFileName(version);
                if (version != CurrentVersion && disabled.Contains(version))
                    DebugEx.DefaultLog.Log($"Skipping version: '{version}'");
                else if (found == null)
                    found = LoadOrCopy(version, fileName);
                else if (Server.S.Files.Exists(fileName))
                    found = TryLoadContinuation(version, fileName, found) ?? found;
            }

            return found ?? LoadOrCopy(0, LegacyFileName);
        }
        catch (Exception ex) when (ex is not (IOException or UnauthorizedAccessException))
        {
            DebugEx.DefaultLog.LogWarning($"Profile read error: {ex}");

            // A new one will be saved over it.
            if (found == null)
                KeepDamaged();
            return found;
        }
    }

    /// <summary>Keeps the file of this build under another name, where no game will read or overwrite it.</summary>
    public static void KeepCopy() => KeepCopy(MakeFileName(CurrentVersion));

    /// <summary>The same for a profile that gives way to another one; false while the disk doesn't take it.</summary>
    public static bool KeepCopy(ProfilePackedInfo profile)
    {
        var storage = LoadInternal(profile);
        string copy = SaveCopy(profile, storage.BuildVersion, ProfilePackedDataHelper.ToText(storage));
        bool isKept = Server.S.Files.IsWritten(copy);
        DebugEx.DefaultLog.LogWarning(isKept ? $"The profile that gives way is kept as '{copy}'" : $"The disk doesn't take the profile that gives way: '{copy}'");
        return isKept;
    }

    /// <summary>The same for a lobby's profile that this build can't read. Another one may, unless a disk has spoilt it.</summary>
    /// <param name="profile">The profile.</param>
    /// <param name="isOnly">The player has no other.</param>
    public static bool KeepUnread(ProfilePackedInfo profile, bool isOnly)
    {
        try
        {
            byte[] text = ProfilePackedDataHelper.Unpack(profile.ClientData);
            if (text.Length == 0)
                return true;
            string copy = SaveCopy(profile, CurrentVersion, text);
            if (isOnly)
                Damaged.Value ??= copy;
            return Server.S.Files.IsWritten(copy);
        }
        catch (ArgumentException ex)
        {
            DebugEx.DefaultLog.LogWarning($"Nothing is left of the profile: {ex.Message}");
            return true;
        }
    }

    /// <summary>The same for a profile that can't be played.</summary>
    public static void KeepDamaged()
    {
        string? copy = KeepCopy(Source.Value ?? MakeFileName(CurrentVersion));
        Damaged.Value ??= copy;
    }

    /// <summary>A new profile has begun. When that was because of a damaged one, the player is told.</summary>
    public static void BeginAnew() => Replaced.Value = Damaged.Value;

    public static bool RemoveSavedProfiles()
    {
        try
        {
            foreach (string fileName in Server.S.Files.ProfileFileNames())
                Server.S.Files.Delete(fileName);
            return true;
        }
        catch (Exception ex)
        {
            DebugEx.DefaultLog.LogWarning($"Failed to remove saved profiles: {ex}");
            return false;
        }
    }

    /// <summary>
    /// Named after the time when it was played: a login that fails and is tried again keeps the same profile once. After a clock was put back, another one may
    /// have that name; then the next second's will do.
    /// </summary>
    private static string SaveCopy(ProfilePackedInfo profile, int version, byte[] text)
    {
        byte[] file = ToFile(text);
        var time = new DateTime(Math.Clamp(profile.UpdateTimeUTC, 0, DateTime.MaxValue.AddDays(-1).Ticks), DateTimeKind.Utc);
        string copy;
        while (Server.S.Files.Exists(copy = MakeCopyName(MakeFileName(version), time)))
        {
            if (Holds(copy, file))
                return copy;
            time = time.AddSeconds(1);
        }

        WriteAsync(copy, file).RunInParrallel(configureAwait: true);
        return copy;
    }

    /// <summary>What can't be read counts as something else.</summary>
    private static bool Holds(string fileName, byte[] content)
    {
        try
        {
            return Server.S.Files.Read(fileName).AsSpan().SequenceEqual(content);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static string? KeepCopy(string fileName)
    {
        if (!Server.S.Files.Exists(fileName))
            return null;
        string copy = MakeCopyName(fileName, GameplayTime.UtcNow);
        Server.S.Files.Copy(fileName, copy);
        DebugEx.DefaultLog.LogWarning($"The profile in '{fileName}' is kept as '{copy}'");
        return copy;
    }

    /// <summary>A damaged file is a second behind the one that was there before it. Without that one either, it is kept aside.</summary>
    private static SLocalDataStorage? LoadOrCopy(int version, string fileName)
    {
        string[] candidates = [.. new[] { fileName, fileName + SafeFile.OldEnding }.Where(Server.S.Files.Exists)];
        foreach (string candidate in candidates)
        {
            Source.Value = candidate;
            if (TryLoadProfile(version, candidate, silent: false) is { } storage)
                return storage;
        }

        // Each may be all that the player has. One that can't be opened now ends the start, or the next saves would take its place.
        Array.ForEach(candidates, x => Server.S.Files.Read(x));
        Damaged.Value ??= KeepCopy(candidates.FirstOrDefault() ?? fileName);
        return null;
    }

    /// <summary>
    /// Whoever went back to an older build has played on there, where the newer one doesn't look. When he has come farther there, he goes on from that, and
    /// the other profile is kept.
    /// </summary>
    private static SLocalDataStorage? TryLoadContinuation(int version, string fileName, SLocalDataStorage newer)
    {
        if (TryLoadProfile(version, fileName, silent: true) is not { } storage || !IsContinuation(storage.Profile!, newer.Profile!))
            return null;
        KeepCopy(Source.Value!);
        Source.Value = fileName;
        return storage;
    }

    private static bool IsContinuation(SProfileFullInfo older, SProfileFullInfo newer) =>
        older.Base!.PlayerId == newer.Base!.PlayerId
        && older.Base.UpdateTimeUTC > newer.Base.UpdateTimeUTC
        && older.Progress!.GetResource(ResourceType.Exp) > newer.Progress!.GetResource(ResourceType.Exp);

    private static byte[] ToFile(byte[] text)
    {
        using var file = new MemoryStream(text.Length + 5);
        using var writer = new BinaryWriter(file);
        writer.Write7BitEncodedInt(text.Length);
        writer.Write(text);
        return file.ToArray();
    }

    private static Task WriteAsync(string fileName, byte[] file) => Server.S.Files.WriteAsync(fileName, file, "Profile caching write error: ");

    private static string MakeCopyName(string fileName, DateTime time) =>
        $"{fileName}.{time.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}.bak";

    private static string MakeFileName(int versionCode) => string.Create(CultureInfo.InvariantCulture, $"profile-{versionCode}.data");

    private static SLocalDataStorage? TryLoadProfile(int version, string fileName, bool silent)
    {
        try
        {
            byte[] file = Server.S.Files.Read(fileName);
            using var reader = new BinaryReader(new MemoryStream(file));
            int length = reader.Read7BitEncodedInt();
            int start = (int)reader.BaseStream.Position;
            var storage = ProfilePackedDataHelper.FromText<SLocalDataStorage>(file[start..(start + length)]);
            if (storage?.Profile is not { Base.PlayerId: not 0, Progress.Level: >= 1 })
                throw new InvalidDataException("Profile data corrupted");
            storage.BuildVersion = version;
            return storage;
        }
        catch (Exception ex)
        {
            if (!silent)
                DebugEx.DefaultLog.LogWarning($"Error reading profile from '{fileName}': {ex}");
            return null;
        }
    }
}
