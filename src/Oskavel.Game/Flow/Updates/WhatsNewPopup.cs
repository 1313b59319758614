/*
 * Shows a version and one row for each news code on a card with a close button. Build lays out the
 * card with an empty version label and an empty container, and SetData fills both, so Build has to
 * run first. UpdatesManager opens the popup with the values of the list that matches the running
 * version.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Flow.Updates;

/// <summary>Lists what a release has brought.</summary>
public sealed class WhatsNewPopup : PopupWithData<WhatsNewPopupArgs>
{
    private const float NewsWidth = 560;

    private readonly UITemplate<NewsElement> _newsElementTemplate = new();
    private Label _versionText = null!;
    private UiNode _newsContainer = null!;

    public WhatsNewPopup() => Prewarm = false;

    protected internal override bool OutlivesLevel => true;

    public override void SetData(WhatsNewPopupArgs data)
    {
        _versionText.Text = $"V {data.VersionName}";
        // Rows of an earlier call go first, or the new ones would be added below them. The array
        // is a snapshot, so destroying rows can't disturb the walk through the children.
        foreach (SceneObject line in _newsContainer.Children.ToArray())
            line.Destroy();
        foreach (string code in data.NewsLocalizationKeys)
            _newsElementTemplate.Create(_newsContainer).Text.Text = Localization.LocalizeCode(code);
    }

    protected override void Build(UiNode root)
    {
        // The card is 560 + 80 = 640 wide, which leaves the rows a margin.
        UiNode card = AddCard(root, Localization.LocalizeCode("whats_new_title"), width: NewsWidth + 80);
        _versionText = card.AddText("", Theme.Current.Small with { Font = Font.Bold });
        _versionText.ReadsMarks = false;
        _newsContainer = card.AddChild("News");
        _newsContainer.Add<ColumnLayout>(column => (column.Spacing, column.FillsAcross) = (10, true));
        _newsContainer.Add<LayoutItem>(item => item.PreferredWidth = NewsWidth);
        card.AddButton(Localization.LocalizeCode("whats_new_close"), () => Close());
    }
}
