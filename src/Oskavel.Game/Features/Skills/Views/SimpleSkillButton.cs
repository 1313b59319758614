namespace Oskavel.Game.Features.Skills.Views;

/// <summary>The button of a skill that shows nothing but its charges: the hint and the chameleon.</summary>
public sealed class SimpleSkillButton : SkillButtonBase;
