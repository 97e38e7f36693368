[assembly: LibCore.Serialization.OwnAssembly]
