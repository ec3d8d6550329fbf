-- Whirligig Teetotum
local s = GetID()

function s.operation(e, p)
  for m in e:GetTargets():Each() do aux.Change(m, EFFECT_SET_LEVEL, Duel.AnnounceNumber(p, 1, 2, 3, 4, 5, 6)) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, operation = s.operation,
    target = aux.Target(function(m) return m ~= c and m:IsFaceup() and aux.IsWindToy(m) end, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
  })
end
