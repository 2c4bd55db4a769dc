namespace Vorneth.MessagePack;

public sealed class MapDefinition;
