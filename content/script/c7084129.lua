-- Umbravoke Page-Turner
local s = GetID()

function s.isPage(card) return card:IsSetCard(0x262) and not card:IsMonster() end

function s.isPupil(m) return m:IsRace(RACE_SPELL_CASTER) and (m:IsType(TYPE_LINK) or m:GetLevel() > 0 and m:IsLevelBelow(4)) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, count = 1, key = 1}, aux.Searches(s.isPage)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE,
    condition = aux.AND(aux.TheirPhase(PHASE_END), aux.Exists(aux.AND(Card.IsFaceup, Card.IsTrap, s.isPage), LOCATION_SZONE)),
    cost = aux.TributeCost(s.isPupil), operation = function(e) if e:IsRelated(c) then Duel.SendToHand(c) end end,
  })
end
