using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Monetization.Store;

/// <summary>What every place that sells for money shows alike.</summary>
public static class StoreLooks
{
    public static readonly Color WebColor = Color.Parse("4A94C9");

    /// <summary>The button of web payment: the theme's main button in another colour.</summary>
    public static ButtonStyle WebButton => Theme.Current.Button with { Face = Theme.Current.Button.Face with { Color = WebColor } };

    /// <summary>Says that no money is charged.</summary>
    public static Label AddTestStoreNote(this UiNode parent, TextStyle? style = null) =>
        parent.AddText(Localization.LocalizeCode("test_store_note"), style ?? Theme.Current.Small);
}
