namespace LibCore;

/// <summary>Knows the classes of a part of the program.</summary>
public interface IDependencyRegistrator
{
    void RegisterTypes(IDependencyBuilder builder);
}
