/*
 * Checks how typed inputs of an object are filled from a list of texts. CollectValues gathers the
 * inputs from an instance, GetParameters reads the expected parameters from the attributes of an
 * enum member, ValidateReferences compares both with the texts, and BindValues makes the values
 * readable until UnbindValues. Refusal runs an action and returns the message of the expected
 * exception.
 */
using LibCore.Bindable;

namespace CoreTests.Toolbox;

public class BindableTests
{
    private enum Kind
    {
        [BindableParam(0, "Power", typeof(float), LocalizableFlag.None)]
        [BindableParam(1, "Loud", typeof(bool), LocalizableFlag.None)]
        Bang,
    }

    [Fact]
    public void Inputs_follow_the_parameters_of_a_record()
    {
        var bang = new Bang();
        var values = new BindableValueList();
        values.CollectValues(bang);
        var info = BindableParamMeta.GetParameters(Kind.Bang);
        // A decimal comma and upper-case letters are both accepted.
        var data = new Data("1,5", "TRUE");
        values.ValidateReferences(data, info);
        values.BindValues(data);
        // Fixed is a constant, so two texts are enough for three inputs.
        Assert.Equal((1.5f, true, 3), (bang.Power.Value, bang.Loud!.Value, bang.Fixed.Value));
        values.UnbindValues();
        Assert.Throws<NotSupportedException>(() => bang.Power.Value);

        Assert.Equal("Cannot convert arg 'x' to float", Refusal(() => values.ValidateReferences(new Data("x", "1"), info)));
        // Both texts are empty, yet the complaint is about the bool; the empty text for Power is
        // not what gets refused.
        Assert.Equal(
            "Cannot convert arg '' to bool: '0/1' or 'true/false' expected",
            Refusal(() => values.ValidateReferences(new Data("", ""), info)));
        // Loud is marked [Optional], but its parameter still counts towards the two required.
        Assert.Equal(
            "Parameters count mismatch: database=1 and required=2", Refusal(() => values.ValidateReferences(new Data("1"), info)));
    }

    [Fact]
    public void An_unmarked_or_empty_input_is_refused()
    {
        Assert.StartsWith("[Required] or [Optional]", Refusal(() => new BindableValueList().CollectValues(new Unmarked())), StringComparison.Ordinal);
        Assert.Equal(
            "[Required] property value not set in Bang.Power",
            Refusal(() => new BindableValueList().CollectValues(new Bang { Power = null! })));
        Assert.Equal("Field not found 9 in type Kind", Assert.Throws<ArgumentException>(() => BindableParamMeta.GetParameters((Kind)9)).Message);
    }

    private static string Refusal(Action act) => Assert.Throws<BindableParameterException>(act).Message;

    private sealed record Data(params string[]? Parameters) : IBindableParameters;

    private sealed class Bang : IBindableInstance
    {
        /// <summary>
        /// The 0 here and the 1 on Loud are positions in the parameter list, while the 3 on Fixed
        /// is the value itself.
        /// </summary>
        [Required]
        public FloatRef Power { get; set; } = new(0);

        [Optional]
        public BoolRef? Loud { get; set; } = new(1);

        [Required]
        public IntConst Fixed { get; } = new(3);

        [Ignore]
        public string? Comment { get; set; }
    }

    private sealed class Unmarked : IBindableInstance
    {
        public IntRef? Number { get; set; }
    }
}
