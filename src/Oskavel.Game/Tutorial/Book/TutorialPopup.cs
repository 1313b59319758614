/*
 * Shows the pages of one topic in a card, each a picture with words, above a row of dots and the
 * buttons. Build has to run before SetData, which looks the topic up and fills the parts that
 * Build made. NextPage then moves the index, and both refresh picture, words and buttons through
 * LoadPage and ShowButtons. The dots need no such call: a PageIndicator follows the index and the
 * total, which are reactive values.
 */
using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Tutorial.Book;

/// <summary>A picture book about one topic. After its last page the first comes again.</summary>
public sealed class TutorialPopup : PopupWithData<TutorialPopupStepTypes>, IPageSource
{
    private readonly ReactiveValue<int> _screenIndex = new();
    private readonly ReactiveValue<int> _totalSteps = new();
    private TutorialPopupStepConfig? _currentConfig;
    private Image _image = null!;
    private Label _text = null!;
    private UiNode _dots = null!;
    private Button _nextButton = null!;
    private Button _againButton = null!;
    private Button _doneButton = null!;

    public TutorialPopup() => Prewarm = false;

    public TutorialPopupStepTypes StepType { get; private set; }

    public ReadOnlyReactiveValue<int> CurrentPage => _screenIndex;

    public ReadOnlyReactiveValue<int> TotalPages => _totalSteps;

    /// <summary>A topic that has no entry leaves the popup as it was.</summary>
    public override void SetData(TutorialPopupStepTypes data)
    {
        (_screenIndex.Value, StepType) = (0, data);
        if (ConfigAssets.Get<TutorialPopupConfig>().GetStepConfig(data) is not { } config)
            return;

        _currentConfig = config;
        // The index is already 0 here, so dots rebuilt for the new total light the first page and
        // not one left from the former topic.
        _totalSteps.Value = config.Screens.Count;
        Title!.Text = Localization.LocalizeCode(config.StepName);
        _image.Object.SetActive(config.Screens.Count > 0);
        // For a topic without screens LoadPage returns early, and the words of the former topic
        // would stay.
        _text.Text = "";
        _dots.SetActive(config.Screens.Count > 1);
        LoadPage(0);
        ShowButtons();
    }

    public void NextPage()
    {
        // Without pages the remainder below would divide by zero.
        if (_totalSteps.Value == 0)
            return;

        // With three pages the index runs 0, 1, 2 and then 0, which is why the again button can
        // share this method with the next button.
        _screenIndex.Value = (_screenIndex.Value + 1) % _totalSteps.Value;
        LoadPage(_screenIndex.Value);
        ShowButtons();
    }

    public void LoadPage(int index)
    {
        // With no topic yet, or an index outside its pages, picture and words stay as they are.
        if (_currentConfig?.Screens.ElementAtOrDefault(index) is not { } page)
            return;

        _image.Sprite = Sprites.Get(page.Sprite);
        _text.Text = TutorialTexts.Get(page.Text);
    }

    protected override void Build(UiNode root)
    {
        const float Width = 520;
        UiNode card = AddCard(root, "");
        card.Require<ColumnLayout>().Spacing = 16;
        _image = card.AddChild(new UiNode("Picture") { SizeDelta = new Vector2(Width, 250) }).Add<Image>(image => image.KeepsAspect = true);

        // Room for three lines, so that the buttons stay where they are from page to page.
        _text = card.AddChild(new UiNode("Words") { SizeDelta = new Vector2(Width, 96) }).AddText("");
        _text.Node.Fill();
        _text.FitsRoom = true;

        _dots = card.AddRow("Pages", 12);
        _dots.Add(new PageIndicator { PageSource = this });
        UiNode buttons = card.AddRow("Buttons", 20);
        _nextButton = buttons.AddButton(Localization.LocalizeCode("tutorial_book_next"), NextPage);
        _doneButton = buttons.AddButton(Localization.LocalizeCode("tutorial_book_done"), Close);
        _againButton = buttons.AddIconButton("undo", NextPage);
    }

    private void ShowButtons()
    {
        // Of three pages only index 2 is the last. With no pages 0 >= -1 holds too, so an empty
        // topic can still be closed with the done button.
        bool isLastPage = _screenIndex.Value >= _totalSteps.Value - 1;
        _nextButton.Object.SetActive(!isLastPage);
        _doneButton.Object.SetActive(isLastPage);
        // A single page is first and last at once, and has nothing to go back to.
        _againButton.Object.SetActive(isLastPage && _totalSteps.Value > 1);
    }
}
