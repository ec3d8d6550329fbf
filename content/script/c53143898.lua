-- Spindrel Weaver
local s = GetID()

function s.isKin(card) return card:IsSetCard(0x103) end
function s.isKinMonster(m) return s.isKin(m) and m:IsMonster() end

function s.trade(e, p)
  local going, coming = e:GetTargets():Filter(Card.IsOnField), e:GetTargets():Filter(Card.IsLocation, LOCATION_GRAVE)
  if #going > 0 and Duel.SendToGrave(going) > 0 then Duel.SpecialSummon(coming, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, desc = TEXT_ALWAYS_ASK}, aux.SetsFromDeck(aux.AND(s.isKin, Card.IsTrap))))
  c:RegisterEffect(Effect.Ignition{
    desc = 0, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = aux.TargetTrade(aux.AND(Card.IsFaceup, s.isKin), SELECT_TO_GRAVE, s.isKinMonster), operation = s.trade,
  })
end
