using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>A step of a tutorial; other machines don't know it.</summary>
public abstract partial class TutorialBase : UniversalActionParam;

/// <inheritdoc cref="TutorialBase"/>
public abstract partial class TutorialConditionBase : UniversalConditionParam;
