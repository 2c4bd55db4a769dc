/*
 * Gathers from a talk's commands the keys of what they need, so that it can be loaded in one go.
 * Parse only sorts keys into one store for each kind; nothing is fetched until Load. AdventureCtrl
 * calls both when a talk is loaded and again when scripts are added to it, and Destroy when it is
 * disposed of. Parse doesn't fill ResourceNPC: its ids have to be added to it directly, before
 * Load.
 */
namespace Mewkin2;

/// <summary>All that a talk needs, loaded before it begins, so that nobody has to wait for a gesture.</summary>
public sealed class ADVResourceManager
{
    public readonly ADVResourceNPC ResourceNPC = new();
    public readonly ADVResourceImageIcon ResourceImageIcon = new();
    public readonly ADVResourceImageBG ResourceImageBG = new();
    public readonly ADVResourceSE ResourceSE = new();
    public readonly ADVResrouceSequence ResourceSequence = new();
    public readonly ADVResrouceAnimationCamera ResourceAnimationCamera = new();
    public readonly ADVResrouceEffect ResourceEffect = new();

    public void Parse(IReadOnlyList<ICmdData> commands)
    {
        foreach (var command in commands)
            switch (command)
            {
                case CmdAnimation animation:
                    ResourceSequence.Add(animation.Key);
                    break;
                case CmdMissionReward reward:
                    ResourceSequence.Add(reward.Key);
                    break;
                case CmdRandomAnimation group:
                    ResourceSequence.AddGroup(group.FileName);
                    break;
                // The command isn't asked for its gait, so both are wanted. The store drops
                // repeated names, so many moves cost no more than one.
                case CmdMove:
                    ResourceSequence.Add(ADVResrouceSequence.Run);
                    ResourceSequence.Add(ADVResrouceSequence.Walk);
                    break;
                case CmdEmotion emotion:
                    ResourceEffect.Add((int)emotion.EmotionId);
                    break;
                case CmdImageIcon icon:
                    ResourceImageIcon.Add(icon.Type, icon.Id);
                    break;
                case CmdImageBG background:
                    ResourceImageBG.Add(background.Type, background.Path);
                    break;
                case CmdSoundSE sound:
                    ResourceSE.Add(sound.SeId);
                    break;
                case CmdAnimationCamera camera:
                    ResourceAnimationCamera.Set(camera);
                    break;
            }
    }

    public Task Load(CancellationToken cancellation = default) => Task.WhenAll(
        ResourceNPC.Load(cancellation),
        ResourceImageIcon.Load(cancellation),
        ResourceImageBG.Load(cancellation),
        ResourceSE.Load(cancellation),
        ResourceSequence.Load(cancellation), ResourceAnimationCamera.Load(cancellation), ResourceEffect.Load(cancellation));

    /// <summary>
    /// Gives up the inhabitants made for the talk and the camera's command. Pictures, sounds,
    /// gestures and effects aren't touched here.
    /// </summary>
    public void Destroy()
    {
        ResourceNPC.Destroy();
        ResourceAnimationCamera.Destroy();
    }
}
