-- Creedmark Novice with the Keys
local s, id = GetID()

function s.filter(card) return card:IsSetCard(0x145) and not card:IsCode(id) end

function s.unlock(_, p)
  aux.Search(p, s.filter)
  aux.CloseExtraDeck(p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, condition = aux.ExtraMonsterIsOnField}, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = 1, count = 1, key = 2, operation = s.unlock,
  }, aux.Searches(s.filter)))
end
