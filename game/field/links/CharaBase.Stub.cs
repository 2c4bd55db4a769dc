namespace Mewkin2;

// Both are filled by the folder of the characters.
public abstract partial class CharaBase : Component;

public abstract partial class MewkinBase : CharaBase;
