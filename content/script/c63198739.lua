-- Deepseam Whelp
local s = GetID()

function s.isDeepseam(card) return card:IsSetCard(0x2B2) end

function s.isNormal(m) return m:IsType(TYPE_NORMAL) and m:IsFaceupEx() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, desc = 0, count = 1, key = 1}, aux.SetsFromDeck(aux.AND(s.isDeepseam, Card.IsSpell))))
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, key = 2, cost = aux.TributeSelf,
  }, aux.Summons(aux.AND(s.isDeepseam, s.isNormal), LOCATION_DECK | LOCATION_GRAVE, POS_FACEUP_DEFENSE)))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 2, count = 1, key = 3, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE,
    condition = aux.OwnPhase(PHASE_STANDBY), possible = aux.Exists(s.isNormal, LOCATION_MZONE),
    operation = function(e) if e:IsRelated(c) then Duel.SendToHand(c) end end,
  })
end
