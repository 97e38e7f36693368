namespace OrvikClient.Fx;

/// <summary>Everything that is seen of one ability; what is missing is not shown.</summary>
public sealed class ComplexFxParams : IAsset
{
    /// <summary>Round the owner while it gathers strength.</summary>
    public AuraEffectPart? sourceAura { get; set; }

    public SourceEffectPart? source { get; set; }

    public MovingEffectPart? moving { get; set; }

    public TargetEffectPart? target { get; set; }

    public BuffEffectPart? buff { get; set; }

    /// <summary>In place of <see cref="buff"/> when it is the owner who has it.</summary>
    public BuffEffectPart? buffSelf { get; set; }
}
