using System.Reflection;

namespace Vorneth.MessagePack;

public enum DateTimePackingFormat { Extension = 0, String = 1, Epoch = 2 }

public enum EnumPackingFormat { Integer = 0, String = 1 }

public sealed class DateTimeOptions
{
    public DateTimePackingFormat PackingFormat = DateTimePackingFormat.Extension;

    /// <summary>
    /// Records leave out dates that were never set. The reader then keeps them unset; packed, they would come back
    /// shifted by its time zone.
    /// </summary>
    public bool IgnoreUnsetOnPack;

    /// <summary>Dates that are read stay in UTC, and can be compared with others of it wherever the device is.</summary>
    public bool ReadAsUtc;
}

public sealed class EnumOptions
{
    public EnumPackingFormat PackingFormat = EnumPackingFormat.Integer;
}

public sealed class ArrayOptions
{
    /// <summary>Nil read for an array or a list gives an empty one.</summary>
    public bool NullAsEmptyOnUnpack = true;
}

public sealed class MapOptions
{
    /// <summary>Records, and the types of their fields, must carry <see cref="SerializableAttribute"/>.</summary>
    public bool RequireSerializableAttribute = true;
    public bool IgnoreAutoPropertyValues = true;
    public bool IgnoreNullOnPack = true;
    public bool IgnoreUnknownFieldOnUnpack = true;
    public bool AllowEmptyArrayOnUnpack = true;
    public IMapNamingStrategy NamingStrategy = new DefaultNamingStrategy();
    public BindingFlags FieldFlags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
}

public sealed class JsonOptions
{
    public bool PrettyPrint;
    public string IndentationString = "    ";
    public string ValueSeparator = "\n";

    /// <summary>Keys whose values are never shown, unless the value is a list or a record.</summary>
    public IReadOnlySet<string> HiddenKeys = new HashSet<string>();
}
