using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3.Tests.Client;

public sealed class SharedPictureTests
{
    private readonly RefCountedPictures pictures;
    private readonly List<TaskCompletionSource<Texture?>> loads = [];
    private readonly List<Texture> forgotten = [];
    private bool isGivenUp;

    public SharedPictureTests() => pictures = new RefCountedPictures("Picture", bytesToKeep: 4, forgotten.Add);

    [Fact]
    public async Task Everybody_who_asks_shares_one_load()
    {
        var (first, second) = (Take(1), Take(1));
        loads[0].SetResult(Pixel());
        Assert.Same(await first, await second);
        pictures.Release(1);
        Assert.Equal(1, pictures.Holders(1));
        Assert.Same(await first, pictures.TryTake(1));
        pictures.Release(1);
        pictures.Release(1);
        Assert.Null(pictures.TryTake(1));
    }

    [Fact]
    public async Task A_failed_load_is_tried_again()
    {
        var first = Take(1);
        loads[0].SetException(new IOException());
        await Assert.ThrowsAsync<IOException>(() => first);
        var second = Take(1);
        loads[1].SetResult(null);
        Assert.Null(await second);
        var third = Take(1);
        loads[2].SetResult(Pixel());
        Assert.NotNull(await third);
    }

    [Fact]
    public void Who_asks_again_after_a_failure_is_not_disturbed_by_others_who_waited_too()
    {
        using var loop = FrameLoop.CreateManual();
        var (stubborn, content) = (TakeTwice(), Take(1));
        loads[0].SetResult(null);
        loop.Step();
        Assert.True(content.IsCompletedSuccessfully);
        loads[1].SetResult(Pixel());
        loop.Step();
        Assert.Same(stubborn.Result, pictures.TryTake(1));

        async Task<Texture?> TakeTwice() => await Take(1) ?? await Take(1);
    }

    [Fact]
    public async Task A_load_goes_on_until_the_last_one_stops_waiting()
    {
        using var timeout = new CancellationTokenSource();
        var first = pictures.Take(1, Load, false, timeout.Token);
        var second = pictures.Take(1, Load, false, timeout.Token);
        var third = Take(1);
        timeout.Cancel();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => first);
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => second);
        Assert.False(isGivenUp);
        loads[0].SetResult(Pixel());
        Assert.NotNull(await third);
        Assert.Equal(1, pictures.Holders(1));
    }

    [Fact]
    public async Task Who_holds_a_picture_from_before_a_clear_cannot_take_away_the_new_one()
    {
        await Loaded(1);
        pictures.Clear();
        var anew = await Loaded(1);
        pictures.Release(1); // the old holder
        Assert.Same(anew, pictures.TryTake(1));
    }

    [Fact]
    public async Task A_load_from_before_a_clear_is_given_up_like_others()
    {
        using var timeout = new CancellationTokenSource();
        var waiting = pictures.Take(1, Load, false, timeout.Token);
        pictures.Clear();
        var anew = await Loaded(1);
        timeout.Cancel();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => waiting);
        Assert.True(isGivenUp);
        Assert.Same(anew, pictures.TryTake(1));
    }

    [Fact]
    public async Task What_is_kept_goes_by_last_use_when_room_is_short()
    {
        foreach (var key in new[] { 1, 2 })
        {
            await Loaded(key, keep: true);
            pictures.Release(key);
        }
        Assert.Null(pictures.TryTake(1));
        Assert.NotNull(pictures.TryTake(2));
    }

    [Fact]
    public async Task Pictures_are_told_of_once_nobody_will_get_them_any_more()
    {
        var released = await Loaded(1);
        pictures.Release(1);
        var held = await Loaded(2);
        pictures.Clear();
        Assert.Equal([released!, held!], forgotten);

        using var timeout = new CancellationTokenSource();
        var load = new TaskCompletionSource<Texture?>();
        var waiting = pictures.Take(3, _ => load.Task, false, timeout.Token);
        timeout.Cancel();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => waiting);
        var late = Pixel();
        load.SetResult(late); // it did not hear that it was given up
        Assert.Same(late, forgotten[^1]);
    }

    private Task<Texture?> Loaded(int key, bool keep = false)
    {
        var task = Take(key, keep);
        loads[^1].SetResult(Pixel());
        return task;
    }

    private Task<Texture?> Take(int key, bool keep = false) => pictures.Take(key, Load, keep, default);

    private Task<Texture?> Load(CancellationToken token)
    {
        token.Register(() => isGivenUp = true);
        loads.Add(new(TaskCreationOptions.RunContinuationsAsynchronously));
        return loads[^1].Task;
    }

    private static Texture Pixel() => Texture.Paint("", 1, 1, _ => { });
}
