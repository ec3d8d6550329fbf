-- Umbravoke Reading Circle
local s = GetID()

function s.isOnList(card) return card:IsSetCard(0x262) or aux.IsIldreth(card) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, countsNegated = true, key = 1}, aux.Excavates(3, s.isOnList)))
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = 1, count = 1, key = 2,
    filter = function(m, _, p) return m:IsControler(p) and aux.IsIldreth(m) end,
  }, aux.Banishes(nil, 0, LOCATION_ONFIELD)))
end
