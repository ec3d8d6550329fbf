-- Falcryne Inkfeather
local s = GetID()

function s.filter(m) return m:IsSetCard(0x19D) and m:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p)
      Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, s.filter, LOCATION_DECK, 0))
    end,
  })
end
