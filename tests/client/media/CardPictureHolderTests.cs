using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3.Tests.Client;

public sealed class CardPictureHolderTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Holder holder;
    private int givenBack;

    public CardPictureHolderTests() => holder = new Node("picture", game.Stage).Add<Holder>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Nobody_waits_for_ever_for_a_picture_that_cannot_be_read()
    {
        LoggedErrors.Expect("The disk is gone");
        Show(Task.FromException<Texture?>(new IOException("The disk is gone.")));
        Assert.True(holder.Refreshed);
        Assert.Same(TextureManager.container.unknownArt.Texture, holder.RawImage.Texture);
        holder.Node.Destroy();
        game.Wait();
        Assert.Equal(0, givenBack);
    }

    [Fact]
    public void A_picture_that_comes_too_late_is_given_back_unseen()
    {
        var late = new TaskCompletionSource<Texture?>();
        var wanted = Texture.Paint("wanted", 1, 1, _ => { });
        Show(late.Task);
        Show(Task.FromResult<Texture?>(wanted));
        late.SetResult(Texture.Paint("late", 1, 1, _ => { }));
        game.Wait();
        Assert.Same(wanted, holder.RawImage.Texture);
        Assert.Equal(1, givenBack);
    }

    [Fact]
    public void A_picture_that_is_still_to_come_when_the_program_ends_is_no_failure()
    {
        holder.Show(NeverCome(), () => { });
        game.Loop.Stop();
        game.Loop.Step();
        Assert.False(holder.Refreshed);

        static async Task<Texture?> NeverCome()
        {
            await Frame.Until(() => false);
            return null;
        }
    }

    private void Show(Task<Texture?> load)
    {
        holder.Show(load, () => givenBack++);
        game.Wait();
    }

    private sealed class Holder : CardPictureHolder
    {
        public void Show(Task<Texture?> load, Action release)
        {
            Forget();
            Borrow(_ => load, release);
        }
    }
}
