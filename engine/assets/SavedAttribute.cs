namespace Engine;

/// <summary>
/// On a private field: it is saved and copied with its component, asset or record, as public fields are. An
/// auto-property takes it as [field: Saved].
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;

/// <summary>On a public field, or on a type wherever it is used: neither saved nor copied.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class NotSavedAttribute : Attribute;

/// <summary>For assets and records that keep their saved fields in another shape while they live, such as a dictionary.</summary>
public interface ISaveHooks
{
    void BeforeSave() { }

    /// <summary>All fields are filled; linked assets exist, but theirs may not be filled yet.</summary>
    void AfterLoad() { }
}
