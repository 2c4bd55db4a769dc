namespace SceneSystem;

/// <summary>Opens a scene that needs to know nothing.</summary>
public class InitParam;

/// <summary>Goes with a scene event that has nothing to tell.</summary>
public class SceneEventParam;
