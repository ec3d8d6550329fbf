-- Quirlish Odd Die
local s, id = GetID()

function s.filter(c) return c:IsSetCard(0x1BF) and c:IsTrap() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1}, aux.SetsFromDeck(s.filter)))
  aux.AddQuirlishReturn(c, 100, 1)
end
