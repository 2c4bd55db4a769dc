namespace Engine;

/// <summary>For loaded assets that don't hold all of their content all the time.</summary>
interface IReadAgain
{
    /// <summary>Makes another asset with the same content, of which nobody else knows.</summary>
    Func<Asset> Again { set; }
}
