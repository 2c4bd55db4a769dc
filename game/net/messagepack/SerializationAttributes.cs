namespace Vorneth.MessagePack;

/// <summary>Keeps a field off the wire.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NonSerializedAttribute : Attribute;

/// <summary>A method without parameters that runs before its record is packed.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnSerializingAttribute : Attribute;

/// <summary>A method without parameters that runs after its record was packed.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnSerializedAttribute : Attribute;

/// <summary>A method without parameters that runs on a new record before it is filled.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnDeserializingAttribute : Attribute;

/// <summary>A method without parameters that runs once its record is filled.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnDeserializedAttribute : Attribute;
